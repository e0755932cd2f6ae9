/*
 * Turns the list of VIP levels into table rows, with `rowid` 1 for the first level. Goods and
 * privileges go into their columns as JSON text. Each level is compared with the one below to mark
 * what is new, so the order of the list matters.
 */
import { privileges } from './VIPInfoData';
import { keyed, type Rows } from './write';

interface Level {
  /** Experience from the level below: a coupon brings 10, each day in a row up to 80. */
  needs: number;
  stamina: number;
  active: number;
  free: number;
  harvest: number;
  /**
   * Item numbers and how many of each. Object keys come back as strings, so `Number(Id)` is needed
   * to write numbers again.
   */
  gift: Record<number, number>;
}

// biome-ignore format: one level a line reads like a table
const levels: Level[] = [
  { needs: 300, stamina: 1, active: 1, free: 0, harvest: 0, gift: { 10001: 50, 10004: 5000 } },
  { needs: 700, stamina: 2, active: 2, free: 1, harvest: 0, gift: { 10001: 100, 10006: 2 } },
  { needs: 3000, stamina: 3, active: 3, free: 2, harvest: 2, gift: { 10001: 200, 10007: 1 } },
  { needs: 8000, stamina: 4, active: 4, free: 3, harvest: 4, gift: { 10001: 300, 10007: 2 } },
  { needs: 18_000, stamina: 5, active: 5, free: 4, harvest: 6, gift: { 10001: 500, 10025: 1 } },
  { needs: 30_000, stamina: 6, active: 6, free: 5, harvest: 8, gift: { 10001: 800, 10025: 1, 20501: 5 } },
  { needs: 60_000, stamina: 7, active: 7, free: 6, harvest: 10, gift: { 10001: 1200, 10025: 2, 20501: 10 } },
  { needs: 120_000, stamina: 8, active: 8, free: 8, harvest: 13, gift: { 10001: 1800, 10025: 3, 20501: 15 } },
  { needs: 200_000, stamina: 9, active: 9, free: 10, harvest: 16, gift: { 10001: 2500, 10025: 4, 20501: 20 } },
  { needs: 400_000, stamina: 10, active: 10, free: 15, harvest: 20, gift: { 10001: 4000, 10025: 6, 20501: 30 } },
];

export function VIPLevelData(): Rows<'VIPLevelData'> {
  return keyed(
    'rowid',
    levels.map((level, index) => ({
      rowid: index + 1,
      value: level.needs,
      infolist: JSON.stringify(privilegesOf(level, levels[index - 1])),
      getgoods: JSON.stringify(Object.entries(level.gift).map(([Id, Count]) => ({ Id: Number(Id), Count }))),
    })),
  );
}

/**
 * A number of 0 is left out, and `isnew` is 1 where the level below had none. Harvest is missing
 * at level 2, new with 2 at level 3, and listed with 4 but no longer new at level 4.
 */
function privilegesOf(level: Level, below: Level | undefined) {
  const numbers = (['stamina', 'active', 'free', 'harvest'] as const).flatMap((name) =>
    level[name] ? { privilege: privileges[name].id, value: level[name], isnew: Number(!below?.[name]) } : [],
  );
  // Sign-in has no amount, so it is listed at each level with 0. Only the first level has nothing
  // below it and marks it as new.
  return [...numbers, { privilege: privileges.signIn.id, value: 0, isnew: Number(!below) }];
}
