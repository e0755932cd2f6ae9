import type { Label, Sprite } from '#engine';
import type { BossDamageItem } from '../../core/records';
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
    const badge = this.hurtRankSpriteFrame[entry.Id - 1];
    this.numInThree.node.active = badge !== undefined;
    this.numOutThree.node.active = badge === undefined;
    this.numInThree.image = badge ?? '';
    this.numOutThree.text = entry.Id;
  }
}
