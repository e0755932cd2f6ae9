import { Component, type Label, type Sprite } from '#engine';
import type { BossDamageItem } from '../../core/records';
import { showHead } from '../../ui/cells/refill';

/** Who has hit the boss, and how hard. */
export class BossHit extends Component {
  headPic!: Sprite;
  myLevel!: Label;
  myName!: Label;
  myDamage!: Label;

  showHit(entry: BossDamageItem): void {
    showHead(this.headPic, entry);
    this.myLevel.text = `lv.${entry.Level}`;
    this.myName.text = entry.NickName;
    this.myDamage.text = entry.Damage;
  }
}
