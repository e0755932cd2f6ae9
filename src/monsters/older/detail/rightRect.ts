import type { TextKey } from '#engine';
import { phrase } from '../../../texts/phrases';
import { leftRect } from '../../../ui/lists/leftRect';

const captions: TextKey[] = [
  'PetScene.sx',
  'PetScene.tt',
  'PetScene.jn',
  'PetScene.shengxin',
  'Home_tribal_scene.ts29',
  'PetScene.jy',
];

/** The tabs of the older screen about a monster. */
export class rightRect extends leftRect {
  override onLoad(): void {
    this.namelist = captions.map((key) => phrase(key));
    this.initData();
  }
}
