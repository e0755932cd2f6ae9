import type { TextKey } from '#engine';
import type { BuildingEntry } from '../../core/CommonData/state';
import { tables } from '../../core/tables/tables';

type Gain = [caption: TextKey, value: 'maxitem' | 'store' | 'speed'];

const training: Gain[] = [
  ['Home_tribal_scene.xlw', 'maxitem'],
  ['Home_tribal_scene.ccsx', 'store'],
  ['Home_tribal_scene.xlsd', 'speed'],
];

/** What a level brings, by the building. */
const gains: Partial<Record<number, Gain[]>> = {
  2: [['Home_tribal_scene.jtsl', 'maxitem']],
  4: training,
  5: training,
  6: training,
  7: [['Home_tribal_scene.nlsl', 'maxitem']],
  9: [['Home_tribal_scene.bbsx', 'maxitem']],
};

/** What a building has now, and what it has after the next level. */
export function gainsOf(entry: BuildingEntry): [caption: TextKey, values: string][] {
  const next = tables.cityData[(entry.biaoNum ?? 0) + 1];
  return (gains[entry.id] ?? []).map(([caption, value]) => [
    caption,
    `${entry[value] ?? 0}--${next?.[value] ?? entry[value] ?? 0}`,
  ]);
}
