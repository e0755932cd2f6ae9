import type { Label, Sprite } from '#engine';
import type { BossDamageItem } from '../../core/records';
import { showPlace } from '../../ui/cells/medal';
import { BossHit } from './BossHit';

/** A place in the ranking. The first three have badges. */
export class bosshurtItem extends BossHit {
  numInThree!: Sprite;
  numOutThree!: Label;
  hurtRankSpriteFrame: string[] = [];

  index = 0;

  updataItem(index: number, entry: BossDamageItem): void {
    this.index = index;
    this.showHit(entry);
    showPlace(this.numInThree, this.hurtRankSpriteFrame, this.numOutThree, entry.Id, entry.Id);
  }
}
