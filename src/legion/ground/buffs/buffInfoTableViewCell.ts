import { ItemRow } from '../../../ui/lists/ItemRow';
import type { TeamBuffEntry } from '../records';
import { buffInfoItem } from './buffInfoItem';

/** A row of the player's powers. */
export class buffInfoTableViewCell extends ItemRow<TeamBuffEntry> {
  protected override readonly itemType = buffInfoItem;
}
