import { lvupTableViewCell } from '../../ui/monsters/lvupTableViewCell';

/** A row of monsters that can be eaten for their stars. */
export class upStarBagViewCell extends lvupTableViewCell {
  override readonly itemCount = 5;
  protected override readonly _selectName = 'isRecoverSel';
  protected override readonly _size = 74;
}
