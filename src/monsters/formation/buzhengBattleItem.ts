import { Component, type Label } from '#engine';
import type { KindCount } from './briefing';
import type { buzhengItemNode } from './buzhengItemNode';

/** The monsters of a side that move at one height. */
export class buzhengBattleItem extends Component {
  titleLabel!: Label;
  itemList: buzhengItemNode[] = [];

  initData(title: string, kinds: readonly KindCount[]): void {
    this.titleLabel.text = title;
    for (const [index, item] of this.itemList.entries()) item.initData(kinds[index]);
  }
}
