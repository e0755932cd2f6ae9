import type { GoodsEntry } from '../../core/records';
import { ItemRow } from '../../ui/lists/ItemRow';
import { giftItem } from './giftItem';

/** A row in a list of what a gift holds. */
export class giftRecordViewCell extends ItemRow<GoodsEntry, giftItem> {
  protected override readonly itemType = giftItem;
}
