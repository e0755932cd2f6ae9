import { Component, type Label, type Node, type Sprite } from '#engine';
import type { BossDamageItem } from '../../core/records';
import { showHead } from '../../ui/cells/refill';

/** What a player has done to the world boss. */
export class hurtReportItem extends Component {
  headPic!: Sprite;
  myLevel!: Label;
  myName!: Label;
  myDamage!: Label;
  /** Whoever dealt the last hit has another mark than the others. */
  normalHurt!: Node;
  finallyHurt!: Node;

  updataItem(entry: BossDamageItem, lastHitter: number): void {
    showHead(this.headPic, entry);
    this.myLevel.text = entry.Level;
    this.myName.text = entry.NickName;
    this.myDamage.text = entry.Damage;
    this.finallyHurt.active = entry.UserId === lastHitter;
    this.normalHurt.active = entry.UserId !== lastHitter;
  }
}
