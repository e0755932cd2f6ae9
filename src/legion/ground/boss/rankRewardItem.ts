import { Component, type Label, type Node, type Prefab, type Sprite } from '#engine';
import { readGoods } from '../../../core/tables/tables';
import { showPlace } from '../../../ui/cells/medal';
import { showGoods } from '../../../ui/information/show-goods';
import type { BossBracketRow } from '../records';

/** From here on a bracket has no end. */
const OPEN = 9999;

/** Some ranks, and what each of them is worth. */
export class rankRewardItem extends Component {
  /** The medal of the first three, and the ranks of all others. */
  bgimg!: Sprite;
  frames: readonly string[] = [];
  bgLabel!: Label;
  /** Makes the cells of the goods. */
  getgood!: Prefab;
  itemsLayer!: Node;

  initData(row: BossBracketRow): void {
    showPlace(this.bgimg, this.frames, this.bgLabel, row.startRank, ranksOf(row));
    this.updataItemLayer(row);
  }

  updataItemLayer({ reward }: BossBracketRow): void {
    for (const cell of showGoods(this, this.itemsLayer, this.getgood, readGoods(reward))) {
      cell.scale = 0.5;
    }
  }
}

function ranksOf({ startRank, endRank }: BossBracketRow): string {
  if (startRank === endRank) return String(startRank);
  return endRank >= OPEN ? `>=${startRank}` : `${startRank}-${endRank}`;
}
