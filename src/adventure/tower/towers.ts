import { KovData } from '../../core/KovData';
import type { TowerEntry } from '../../core/KovData/slots';
import { tables } from '../../core/tables/tables';

/** The tower that a floor belongs to, 1 to 3. */
export function towerOf(floor: number): number {
  return Math.floor((tables.TestTowerDetailData[floor]?.mapid ?? 0) / 10000);
}

/** How often the player can still win in a tower today. */
export function triesOf(tower: number): TowerEntry['TowerItems'] {
  return KovData._towerBtnInfo?.[tower - 1]?.TowerItems;
}
