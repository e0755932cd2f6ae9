import type { BuildingEntry } from '../../core/CommonData/state';
import { buildingRows } from '../town/buildings';
import { Building, type BuildingRow } from '../town/records';

type Camp = Pick<BuildingEntry, 'id' | 'stage' | 'level'>;

/** How many monsters can train in a camp. */
export function openPlaces(camp: Camp): number {
  return most(levelsOf(camp).filter(({ level }) => level <= camp.level));
}

/** How many places a camp shows, the locked ones too. All camps look like the first one. */
export function allPlaces(): number {
  return most(levelsOf({ id: Building.camp, stage: 1 }));
}

/** The level that opens the next place; 0 when all are open. */
export function nextPlaceLevel(camp: Camp): number {
  const open = openPlaces(camp);
  return levelsOf(camp).find(({ maxitem }) => maxitem > open)?.level ?? 0;
}

function levelsOf({ id, stage }: Pick<Camp, 'id' | 'stage'>): BuildingRow[] {
  return buildingRows(id).filter(({ timeid }) => timeid === stage);
}

function most(rows: readonly BuildingRow[]): number {
  return Math.max(0, ...rows.map(({ maxitem }) => maxitem));
}
