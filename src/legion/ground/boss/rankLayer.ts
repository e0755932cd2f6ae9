import type { Label } from '#engine';
import { allRows } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { BossBracketRow } from '../records';

/** What each rank among those who have hurt the boss is worth. */
export class rankLayer extends ListLayer<BossBracketRow> {
  /** The player's own rank. */
  downLabel!: Label;

  /** The rank is -1 for who has not hurt him. */
  initData({ RankId }: { RankId: number }): void {
    this.downLabel.text =
      RankId === -1
        ? phrase('AutoTrans.3dd43f8')
        : phrase(['您的排名: ', '您的排名: ', 'Your rank: ']) + RankId;
    this.setAllMonster(allRows('StationBossRewardData'));
  }
}
