import { lvupTableViewCell } from '../../ui/monsters/lvupTableViewCell';

/** A row of monsters to choose a team from. */
export class szTableViewCell extends lvupTableViewCell {
  override readonly itemCount = 7;
  protected override readonly _size = 84;
}
