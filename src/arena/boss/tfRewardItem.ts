import { Component, type Label, type Node, type Prefab } from '#engine';
import type { GoodsEntry } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { getgood } from '../../ui/cells/getgood';
import { tellAbout } from '../../ui/information/tell-about';
import type { BossRewardRow } from './records';

const LAST_HIT = 0;
const FIRST = 1;
const NO_END = 99_999_999;

/** What some ranks, or the last hit, bring. */
export class tfRewardItem extends Component {
  numOne!: Node;
  numOutOne!: Node;
  rankNum!: Label;
  lastHurt!: Node;
  layout!: Node;
  getgood!: Prefab;

  updataItem({ startRank, overRank, reward }: BossRewardRow): void {
    this.numOne.active = startRank === FIRST;
    this.lastHurt.active = startRank === LAST_HIT;
    this.numOutOne.active = startRank !== FIRST && startRank !== LAST_HIT;
    this.rankNum.text = startRank + (overRank === NO_END ? phrase('WorldBoss.yh') : `-${overRank}`);
    this.layout.destroyChildren();
    const goods: GoodsEntry[] = JSON.parse(reward);
    for (const entry of goods) {
      const cell = this.getgood.create().need(getgood);
      this.layout.add(cell.node);
      cell.init(entry);
      cell.show_Item_Btn(true);
      cell.set_finish_fun((id) => tellAbout(this, id));
    }
  }
}
