import { ChooseLayer } from '../../../ui/monsters/ChooseLayer';
import type { Captive } from '../records';

/** A captive who can be chosen. */
export interface CaptiveChoice extends Captive {
  fengpeiSelect?: boolean;
}

/** Here the player chooses who is to work in a building. */
export class fengpeiLayer extends ChooseLayer<CaptiveChoice> {
  protected override idOf({ UserId }: CaptiveChoice): number {
    return UserId;
  }

  protected override mark(captive: CaptiveChoice, isChosen: boolean): void {
    captive.fengpeiSelect = isChosen;
  }

  protected override resetCountLabel(): void {
    super.resetCountLabel();
    this.totalCountLabel.text = `(${this.totalCountLabel.text})`;
  }
}
