/*
 * Fits the general chooser to captives: they are told apart by `UserId`, and the choice is kept as
 * a flag on the captive himself, where the rows of the list read it.
 */
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { ChooseLayer } from '../../../ui/monsters/ChooseLayer';
import type { Captive } from '../records';
import type { fengpeiCellItem } from './fengpeiCellItem';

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

  override isCanAddSelectItem(item: fengpeiCellItem): boolean {
    const hasRoom = super.isCanAddSelectItem(item);
    // The base decides; this only tells the player why his tap had no effect.
    if (!hasRoom) toast(this, phrase(FULL));
    return hasRoom;
  }

  protected override resetCountLabel(): void {
    super.resetCountLabel();
    // The base goes first, since its text is what the brackets enclose: `0/2` becomes `(0/2)`.
    this.totalCountLabel.text = `(${this.totalCountLabel.text})`;
  }
}

const FULL = ['这里没有更多空闲的岗位', '這裡沒有更多空閒的崗位', 'There is no more work here'] as const;
