import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import type { BuildingInfo } from '../../core/records';
import { allRows, tables } from '../../core/tables/tables';
import type { BuildingRow } from './records';

/** The levels of a building, from the first on. */
export function buildingRows(type: number): BuildingRow[] {
  return allRows('MainCityData').filter((row) => row.typeid === type);
}

/** What a level of a building brings, and what the next one costs. */
export function buildingRow(type: number, level: number): BuildingRow | undefined {
  return buildingRows(type).find((row) => row.level === level);
}

export function buildingName(type: number): string {
  return CommonData.set_lg_func(buildingRows(type)[0]?.NameId ?? 0);
}

/** The next building whose unlocking the player is still to be shown. */
export function nextToPresent(): number | undefined {
  return CommonData.getPlayerInfo()?.CityGuideItems.find((type) => buildingRow(type, 1));
}

/** 0 is not built yet. */
export function levelOf({ Items }: BuildingInfo, type: number): number {
  return Items.find(({ Id }) => Id === type)?.Level ?? 0;
}

/** The buildings of a home with what their levels bring. One whose level is in no table is left out. */
export function buildingEntries({ Items, Stage }: Pick<BuildingInfo, 'Items' | 'Stage'>): BuildingEntry[] {
  return Items.flatMap(({ Id, Level }) => {
    // A building that does not stand yet is called what it will be called.
    const [key, row] = findLevel(Id, Stage, Level || 1);
    if (!row) return Level ? [] : { id: Id, stage: Stage, level: 0 };
    const name = CommonData.set_lg_func(row.NameId);
    const { timeid, playlevel, xzLevel, typeid, sun, time, maxitem, store, speed } = row;
    if (!Level) return { id: Id, stage: Stage, level: 0, xzLevel, name };
    return {
      id: Id,
      name,
      level: Level,
      stage: timeid,
      limitLevel: playlevel,
      xzLevel,
      type: typeid,
      sun,
      time,
      maxitem,
      store,
      biaoNum: Number(key),
      speed,
    };
  });
}

function findLevel(type: number, era: number, level: number): [key?: string, row?: BuildingRow] {
  const rows = Object.entries(tables.MainCityData);
  return rows.find(([, row]) => row?.typeid === type && row.timeid === era && row.level === level) ?? [];
}
