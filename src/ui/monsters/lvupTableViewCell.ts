import type { PetRecord } from '../../core/records';
import { MCItem } from '../cells/MCItem';
import { ItemRow } from '../lists/ItemRow';
import { ListLayer } from '../lists/ListLayer';

/** A monster that can be chosen. Each list marks its choice in a field of its own. */
export interface ChoicePet extends PetRecord {
  leveUpSelect?: boolean;
  mcSelect?: boolean;
  isRecoverSel?: boolean;
}

/** A row of monsters to choose from. The list that it belongs to is asked before a monster is selected. */
export class lvupTableViewCell extends ItemRow<ChoicePet, MCItem<ChoicePet>> {
  override readonly itemCount: number = 4;
  protected override readonly itemType = MCItem<ChoicePet>;
  protected readonly _selectName: 'leveUpSelect' | 'mcSelect' | 'isRecoverSel' = 'leveUpSelect';
  protected readonly _size: number = 95;
  protected readonly isBig: boolean = true;

  protected override initItem(item: MCItem<ChoicePet>, pet: ChoicePet): void {
    item.initSize(this._size, this._size);
    item.initData(pet, this.isBig);
    item.setSelect(Boolean(pet[this._selectName]));
  }

  protected override onTap(item: MCItem<ChoicePet>, pet: ChoicePet): void {
    const list = this.sceneNode.need<ListLayer<ChoicePet>>(ListLayer);
    const isSelected = !pet[this._selectName];
    if (isSelected && !list.isCanAddSelectItem(item)) return;
    pet[this._selectName] = isSelected;
    item.setSelect(isSelected);
    list.onSelectCellItem(item);
  }
}
