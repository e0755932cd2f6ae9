import { lvupTableViewCell } from './lvupTableViewCell';

/** A row of smaller monsters to choose from. */
export class mcTableViewCell extends lvupTableViewCell {
  protected override readonly _selectName = 'mcSelect';
  protected override readonly _size = 75;
  protected override readonly isBig = false;
}
