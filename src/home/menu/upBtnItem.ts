import { type Node, Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import type { RedItems } from '../../core/records';
import { BossCountdown } from './BossCountdown';
import { MXBtnItem } from './MXBtnItem';

const WORLD_BOSS = 17;

/** A button at the right edge. That of the world boss tells when it opens and closes. */
export class upBtnItem extends MXBtnItem {
  /** The badge of the world boss, in place of a picture. */
  xuanzhang!: Node;

  override init(gotoId: number, news: RedItems): void {
    super.init(gotoId, news);
    const isBoss = gotoId === WORLD_BOSS;
    this.icon.node.active = !isBoss;
    this.xuanzhang.active = isBoss;
    if (isBoss) this.xuanzhang.need(BossCountdown).begin();
  }

  /** Puts a ground behind the name, to catch the eye. */
  updateBg(picture: string): void {
    const ground = this.node.at('bg');
    ground.active = true;
    KovData._set_loader_photo(ground.need(Sprite), picture);
  }
}
