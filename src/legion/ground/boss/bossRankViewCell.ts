import { ItemRow } from '../../../ui/lists/ItemRow';
import type { RankedHurt } from './bossInfoLayer';
import { bossRankItem } from './bossRankItem';

/** A row of those who have hurt the boss. */
export class bossRankViewCell extends ItemRow<RankedHurt, bossRankItem> {
  protected override readonly itemType = bossRankItem;

  protected override initItem(item: bossRankItem, entry: RankedHurt): void {
    item.showPlace(this.itemID);
    item.initData(entry);
  }
}
