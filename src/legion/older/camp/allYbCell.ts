import { ItemRow } from '../../../ui/lists/ItemRow';
import type { Mercenary } from '../records';
import { allYbOfItem } from './allYbOfItem';

/** Four mercenaries. */
export class allYbCell extends ItemRow<Mercenary, allYbOfItem> {
  override readonly itemCount = 4;
  protected override readonly itemType = allYbOfItem;
}
