/*
 * Gives the bag its five tab titles as phrases, and does so before it calls `initData`, which
 * comes from `leftRect`.
 */
import type { TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { leftRect } from '../../ui/lists/leftRect';

const KINDS: readonly TextKey[] = [
  'ChatRoom.ts1',
  'AutoTrans.3db9380',
  'AutoTrans.3dd4350',
  'PetScene.tt',
  ['资源', '資源', 'Resources'],
];

/** The tabs of the bag. */
export class leftRectForBag extends leftRect {
  override onLoad(): void {
    this.namelist = KINDS.map(phrase);
    this.initData();
  }
}
