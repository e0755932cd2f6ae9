import type { Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { showPicture } from '../cells/refill';

/** Shows the ring around a player's VIP level. */
export function showVipFrame(frame: Sprite, vipLevel: number): void {
  showPicture(frame, `vipBg/huiyundt_${CommonData.getVipPeriod(vipLevel)}`);
}
