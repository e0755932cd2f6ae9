/*
 * Draws the monster list in rows of four icons and hands taps on to mainPetBG, which also decides
 * which pets are marked. The list is found by name at run time, so only its type is imported.
 */
import { Component } from '#engine';
import type { PetRecord } from '../../../core/records';
import type { MEitem } from '../../../ui/cells/MEitem';
import { ItemRow } from '../../../ui/lists/ItemRow';
import { fillIcon } from './fill-icon';
import type { mainPetBG } from './mainPetBG';

/** A monster in the list. */
export class PetIcon extends Component {
  MEitem!: MEitem;

  initData(pet: PetRecord): void {
    fillIcon(this.MEitem, pet);
    this.MEitem.set_icon_statet(pet.ST);
    this.MEitem.show_Item_Btn(false);
  }
}

/** A row of the list: four monsters. */
export class petTableViewCell extends ItemRow<PetRecord, PetIcon> {
  override readonly itemCount = 4;
  protected override readonly itemType = PetIcon;

  protected override initItem(icon: PetIcon, pet: PetRecord): void {
    super.initItem(icon, pet);
    // Set on every fill, also to false, so that an icon given another pet doesn't keep the old
    // mark.
    icon.MEitem.setSelect(this.list.isMarked(pet));
  }

  protected override onTap(_icon: PetIcon, pet: PetRecord): void {
    this.list.onTapPet(pet);
  }

  private get list(): mainPetBG {
    return this.sceneNode.need<mainPetBG>('mainPetBG');
  }
}
