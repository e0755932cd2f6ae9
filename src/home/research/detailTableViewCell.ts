import { ItemRow } from '../../ui/lists/ItemRow';
import { detailItem } from './detailItem';
import type { TechLevelEntry } from './skillDetailLayer';

/** A row of the table of a tech's levels. */
export class detailTableViewCell extends ItemRow<TechLevelEntry, detailItem> {
  protected override readonly itemType = detailItem;
}
