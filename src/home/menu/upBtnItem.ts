import { type Node, Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import type { RedItems } from '../../core/records';
import { BossCountdown } from './BossCountdown';
import { MXBtnItem } from './MXBtnItem';

const WORLD_BOSS = 17;
/** With the times below its name. */
const BOSS_HEIGHT = 110;

/** A button at the right edge. That of the world boss tells when it opens and closes. */
export class upBtnItem extends MXBtnItem {
  /** The badge of the world boss, in place of a picture. */
  xuanzhang!: Node;

  override init(gotoId: number, news: RedItems): void {
    super.init(gotoId, news);
    const isBoss = gotoId === WORLD_BOSS;
    this.icon.node.active = !isBoss;
    this.xuanzhang.active = isBoss;
    if (!isBoss) return;
    this.node.height = BOSS_HEIGHT;
    this.xuanzhang.need(BossCountdown).begin();
  }

  /** Changes the ground of the name, to catch the eye. */
  updateBg(picture: string): void {
    KovData._set_loader_photo(this.node.at('bg', Sprite), picture);
  }
}
