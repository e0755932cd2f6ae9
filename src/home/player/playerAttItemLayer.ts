import { Component, copy, type Label, type Node } from '#engine';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import type { StatisticsEntry } from '../menu/records';
import { attLabel } from './attLabel';

/** Statistics of one kind. */
export interface StatisticsGroup {
  Type: number;
  Items: StatisticsEntry[];
}

const titles: Partial<Record<number, Words>> = {
  1: ['战力组成', '戰力組成', 'Combat power'],
  2: ['驻地远征', '駐地遠征', 'Stations and expeditions'],
  3: ['发展', '發展', 'Development'],
  4: ['怪兽强化', '怪獸強化', 'Stronger monsters'],
  5: ['其他', '其他', 'Others'],
};

/** A part of the player's statistics, with its title. */
export class playerAttItemLayer extends Component {
  titleName!: Label;
  ListNode!: Node;
  /** What the lines are copies of. */
  ItemNode!: Node;

  initData({ Type, Items }: StatisticsGroup): void {
    const title = titles[Type];
    this.titleName.text = title ? phrase(title) : '';
    this.ListNode.destroyChildren();
    for (const entry of Items) {
      const line = copy(this.ItemNode);
      line.active = true;
      line.need(attLabel).initData(entry);
      this.ListNode.add(line);
    }
  }
}
