import type { TextKey } from '../../texts';
import type { Words } from '../../texts/section';

/** What the mines of the war map hold, by `TypeId` minus 1. */
export const mineKinds: readonly { name: TextKey | Words; image: string }[] = [
  { name: 'AutoTrans.3dca998', image: 'tileMap/mine_wood' },
  { name: 'AutoTrans.3db6e18', image: 'tileMap/mine_stone' },
  { name: 'AutoTrans.3ce7530', image: 'tileMap/mine_sunflower' },
  { name: ['孢子', '孢子', 'Spores'], image: 'tileMap/mine_spores' },
];
