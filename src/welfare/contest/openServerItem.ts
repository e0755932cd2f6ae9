import { Component, type Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { GoodsEntry } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { showGift } from '../goods';

/** Ranks that get the same prize. */
export interface Bracket {
  goods: GoodsEntry[];
  rank: string;
}

export class openServerItem extends Component {
  label1!: Label;
  goodsItem!: Node;
  newItems!: Prefab;

  initData({ goods, rank }: Bracket): void {
    this.label1.text = CommonData.replaceStr(phrase(['第{0}名', '第{0}名', 'Rank {0}']), rank);
    showGift(this.goodsItem, this.newItems, goods);
  }
}
