import { ItemRow } from '../../../ui/lists/ItemRow';
import type { BossBracketRow } from '../records';
import { rankRewardItem } from './rankRewardItem';

/** A row of ranks that are worth the same. */
export class rankRewardViewCell extends ItemRow<BossBracketRow> {
  protected override readonly itemType = rankRewardItem;
}
