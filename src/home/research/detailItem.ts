import { Component, type Label, type Node, type RichText } from '#engine';
import type { TechLevelEntry } from './skillDetailLayer';
import { effectText, techEffect } from './techs';

/** What a level of a tech brings. */
export class detailItem extends Component {
  /** Marks the level that the tech has. */
  tagsp!: Node;
  levelLabel!: Label;
  dataLabel!: RichText;

  initData({ row, isCurrent }: TechLevelEntry): void {
    this.tagsp.active = isCurrent;
    this.levelLabel.text = `Lv.${row.level}`;
    const sign = row.value >= 0 ? '+' : '';
    this.dataLabel.text = `${techEffect(row)} <color=#3f8f1d>${sign}${effectText(row.value, row)}</color>`;
  }
}
