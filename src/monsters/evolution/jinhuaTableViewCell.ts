import { lvupTableViewCell } from '../../ui/monsters/lvupTableViewCell';

/** A row of monsters that a big node can eat. */
export class jinhuaTableViewCell extends lvupTableViewCell {
  override readonly itemCount = 5;
  protected override readonly _size = 80;
}
