import type { PetRecord } from '../../core/records';
import { MCItem } from '../cells/MCItem';
import { SelectRow } from '../lists/SelectRow';

/** A monster that can be chosen. Each list marks its choice in a field of its own. */
export interface ChoicePet extends PetRecord {
  leveUpSelect?: boolean;
  mcSelect?: boolean;
  isRecoverSel?: boolean;
  /** Whether its health counts on this screen. */
  isShow?: boolean;
}

/** A row of monsters to choose from. */
export class lvupTableViewCell extends SelectRow<ChoicePet, MCItem<ChoicePet>> {
  override readonly itemCount: number = 4;
  protected override readonly itemType = MCItem<ChoicePet>;
  protected readonly _selectName: 'leveUpSelect' | 'mcSelect' | 'isRecoverSel' = 'leveUpSelect';
  protected readonly _size: number = 95;
  protected readonly isBig: boolean = true;

  protected override initItem(item: MCItem<ChoicePet>, pet: ChoicePet): void {
    item.initSize(this._size, this._size);
    item.initData(pet, this.isBig);
    item.setSelect(this.isSelected(pet));
  }

  protected override isSelected(pet: ChoicePet): boolean {
    return Boolean(pet[this._selectName]);
  }

  protected override select(pet: ChoicePet, isSelected: boolean): void {
    pet[this._selectName] = isSelected;
  }
}
