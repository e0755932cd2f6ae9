import { Component, copy, type Label, type Node, type RichText } from '#engine';
import { phrase } from '../../texts/phrases';
import type { BriefingRecord } from './briefing';
import { buzhengBattleItem } from './buzhengBattleItem';

/** The briefing about one side: its power, and what moves at each height. */
export class buzhengBoard2 extends Component {
  titleLabel!: Label;
  battleValue!: Label;
  /** How many they are. */
  posLabel!: RichText;
  /** What the rows are copies of, and what holds them. */
  prefab!: Node;
  layout!: Node;

  initData({ Title, Value, High, Mid, Low }: BriefingRecord): void {
    this.titleLabel.text = Title;
    this.battleValue.text = Value;
    const bands = [
      { name: phrase('AutoTrans.3dc2de8'), kinds: High },
      { name: phrase('AutoTrans.3dd43b0'), kinds: Mid },
      { name: phrase('AutoTrans.3db6d58'), kinds: Low },
    ].map(({ name, kinds }) => ({ name, kinds, count: kinds.reduce((sum, { Count }) => sum + Count, 0) }));
    this.posLabel.text = bands.reduce((sum, { count }) => sum + count, 0);
    this.layout.destroyChildren();
    for (const { name, kinds, count } of bands) {
      if (count === 0) continue;
      const row = copy(this.prefab);
      row.active = true;
      this.layout.add(row);
      row.need(buzhengBattleItem).initData(`${name}x${count}`, kinds);
    }
  }
}
