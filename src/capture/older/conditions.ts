import type { TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import { KovData } from '../../core/KovData';
import { ItemId } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { Building, topBuildingLevel } from '../../home/town/records';
import { phrase } from '../../texts/phrases';

/** What a building needs for its next level, or the town for its next era. */
export interface Condition {
  /** See `set_content` of `bulidtext`. */
  kind: 1 | 2 | 3 | 4;
  isMet: boolean;
  caption: string;
  value: string | number;
  /** The goods of a price. */
  goods?: number;
}

/** The town is grown up when so many of its buildings have reached this level. */
const [GROWN, LEVEL] = [8, 10];

export function conditionsFor(entry: BuildingEntry, town: readonly BuildingEntry[]): Condition[] {
  const isEvolution = entry.level === topBuildingLevel;
  return isEvolution ? forEra(entry, town) : forLevel(entry, town);
}

function forLevel(entry: BuildingEntry, town: readonly BuildingEntry[]): Condition[] {
  const isMainCity = entry.id === Building.mainCity;
  const mainCity = town.find(({ id }) => id === Building.mainCity);
  return [
    freeBuilders(),
    {
      kind: 2,
      isMet: isMainCity || (mainCity?.level ?? 0) > entry.level,
      caption: phrase('Home_tribal_scene.ts10'),
      value: isMainCity ? phrase('Home_tribal_scene.0ji') : entry.level + 1,
    },
    playerLevel(entry, 'Home_tribal_scene.ts11'),
    ...prices(entry),
    {
      kind: 4,
      isMet: true,
      caption: phrase('Home_tribal_scene.sjsj'),
      value: KovData.timeConversionFunc2(entry.time ?? 0),
    },
  ];
}

function forEra(entry: BuildingEntry, town: readonly BuildingEntry[]): Condition[] {
  const isMet = town.filter(({ level }) => level >= LEVEL).length >= GROWN;
  const caption = phrase('Home_tribal_scene.ts20');
  const value = phrase('Home_tribal_scene.10ji');
  return [
    freeBuilders(),
    ...(entry.stage === 1 ? [{ kind: isMet ? 1 : 2, isMet, caption, value } as const] : []),
    playerLevel(entry, 'Home_tribal_scene.ts7'),
    ...prices(entry),
  ];
}

function freeBuilders(): Condition {
  return { kind: 1, isMet: !KovData._isBulidUpLevel, caption: phrase('Home_tribal_scene.ts9'), value: '' };
}

function playerLevel({ limitLevel = 0 }: BuildingEntry, caption: TextKey): Condition {
  const isMet = (CommonData.getPlayerInfo()?.Level ?? 0) >= limitLevel;
  return { kind: 2, isMet, caption: phrase(caption), value: limitLevel };
}

/** Sun always, wood and stone where they are asked for too. */
function prices({ sun = 0, biaoNum = 0 }: BuildingEntry): Condition[] {
  const player = CommonData.getPlayerInfo();
  const { CostWood = 0, CostStone = 0 } = tables.MainCityData[biaoNum] ?? {};
  const price = (goods: number, owned = 0, value: number): Condition => {
    return { kind: 3, isMet: owned >= value, caption: phrase('Home_tribal_scene.xh'), value, goods };
  };
  const more = [price(ItemId.wood, player?.Wood, CostWood), price(ItemId.stone, player?.Stone, CostStone)];
  return [price(ItemId.sun, player?.Coin, sun), ...more.filter(({ value }) => value !== 0)];
}
