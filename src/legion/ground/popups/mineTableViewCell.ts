import { ItemRow } from '../../../ui/lists/ItemRow';
import { mineInfoItem, type PersonRow } from './mineInfoItem';

/** Somebody on a tile of the war map, in a list. */
export class mineTableViewCell extends ItemRow<PersonRow> {
  protected readonly itemType = mineInfoItem;
}
