import { copy, type Label, type Node } from '#engine';
import type { PlayerRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { type ActEntry, Activity } from '../records';
import type { ActivityPage } from './ActivityPage';
import { actTypeBase } from './actTypeBase';
import { actTypexeczGiftItem } from './actTypexeczGiftItem';
import { askFor } from './claim';

/** The row of `actZX2Data` that tells its end. */
const ROUND = 701;

/** Packs for a little money, so many of each. */
export class actTypeXiaoEChongZhi extends actTypeBase implements ActivityPage {
  cardTemplate!: Node;
  cardsNode!: Node;
  timeLabel!: Label;
  timeNode!: Node;

  initData({ CurActItem }: ActEntry, player?: PlayerRecord): void {
    this.cardsNode.destroyChildren();
    for (const net of CurActItem) {
      const local = tables.actxeczData[net.Id];
      if (!local) continue;
      const card = copy(this.cardTemplate);
      card.active = true;
      this.cardsNode.add(card);
      card.need(actTypexeczGiftItem).initData({ local, net });
    }
    this.countRound(ROUND, player, this.timeLabel, this.timeNode);
  }

  /** The server tells which packs come next. */
  protected override onTimeUp(): void {
    for (const card of this.cardsNode.children) card.need(actTypexeczGiftItem).close();
    askFor(Activity.smallPacks);
  }
}
