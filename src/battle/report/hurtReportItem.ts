import type { Node } from '#engine';
import { BossHit } from '../../arena/boss/BossHit';
import type { BossDamageItem } from '../../core/records';

/** What a player has done to the world boss, as the report tells it. */
export class hurtReportItem extends BossHit {
  /** Whoever dealt the last hit has another mark than the others. */
  normalHurt!: Node;
  finallyHurt!: Node;

  updataItem(entry: BossDamageItem, lastHitter: number): void {
    this.showHit(entry);
    this.myLevel.text = entry.Level;
    this.finallyHurt.active = entry.UserId === lastHitter;
    this.normalHurt.active = entry.UserId !== lastHitter;
  }
}
