/*
 * Tells the shared choosing logic of `ChooseLayer` how to identify and mark a monster, and bars
 * busy ones from the choice.
 */
import { toast } from '../../core/toast';
import type { MCItem } from '../cells/MCItem';
import { whyBusy } from './busy-monster';
import { ChooseLayer } from './ChooseLayer';
import type { ChoicePet } from './lvupTableViewCell';

/** Here the player picks monsters, to give them away for something. */
export class MonsterChooseLayer extends ChooseLayer<ChoicePet> {
  protected override idOf({ Id }: ChoicePet): number {
    return Id;
  }

  protected override mark(pet: ChoicePet, isChosen: boolean): void {
    pet.mcSelect = isChosen;
  }

  override isCanAddSelectItem(item: MCItem<ChoicePet>): boolean {
    const pet = item.getData();
    const refusal = pet && whyBusy(pet);
    if (refusal) toast(this, refusal);
    // A refusal ends the check here, so the base class is asked only about monsters that are free.
    return !refusal && super.isCanAddSelectItem(item);
  }
}
