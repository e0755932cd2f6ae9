/*
 * Ties a row of the side list to the detail screen. A cell shows its monster, asks
 * `newMonsterInfoLayer` whether that is the chosen one, and hands it over on a tap; the choice
 * itself is kept by the screen.
 */
import type { PetRecord } from '../../core/records';
import { ItemRow } from '../../ui/lists/ItemRow';
import { MonPetItem } from './MonPetItem';
import type { newMonsterInfoLayer } from './newMonsterInfoLayer';

/** A row of the list beside the monster that is looked at. */
export class MonItemViewCell extends ItemRow<PetRecord, MonPetItem> {
  protected override readonly itemType = MonPetItem;

  protected override initItem(item: MonPetItem, pet: PetRecord): void {
    item.initData(pet);
    item.setChosen(this.screen.isChosen(pet));
  }

  protected override onTap(_item: MonPetItem, pet: PetRecord): void {
    this.screen.choose(pet);
  }

  private get screen(): newMonsterInfoLayer {
    return this.sceneNode.need<newMonsterInfoLayer>('newMonsterInfoLayer');
  }
}
