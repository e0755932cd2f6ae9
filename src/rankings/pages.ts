import type { TextKey } from '#engine';
import type { RankingEntry, RankingReply } from './records';

interface Page {
  caption: TextKey;
  /** What its entries are ranked by, and its name. */
  unit: TextKey;
  value(entry: RankingEntry): string | number;
  /** The lists of its reply. */
  entries: keyof RankingReply;
  own: keyof RankingReply;
}

export const LEVELS = 2;

export const levelText = ({ Level }: RankingEntry) => `LV.${Level}`;

/** The rankings, by the numbers of their tabs from 1 on. */
export const pages: readonly Page[] = [
  {
    caption: 'RankingScene.zlph',
    unit: 'RankingScene.zdl',
    value: ({ CE }) => CE,
    entries: 'CEItems',
    own: 'UserCE',
  },
  {
    caption: 'RankingScene.djph',
    unit: 'RankingScene.dji',
    value: levelText,
    entries: 'LevelItems',
    own: 'UserLevel',
  },
  {
    caption: 'RankingScene.xhph',
    unit: 'RankingScene.xhua',
    value: ({ Flower }) => Flower,
    entries: 'FlowerItems',
    own: 'UserFlower',
  },
];
