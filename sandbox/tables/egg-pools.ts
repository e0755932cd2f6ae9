import { monsterItem } from '../../src/core/tables/ids';
import { Rarity } from '../../src/core/tables/rows';
import type { PoolEntry } from '../../src/draws/eggs/records';
import { type Monster, monsters } from '../monsters';
import { firstForm } from './bestiary';
import { isOwnable, rarityOf } from './MonsterData';

/** What can hatch of one rarity, and how many eggs in a hundred hold any of that. */
interface Share {
  percent: number;
  ids: readonly number[];
}

/** Lie between the eggs, as common as monsters of their rarity. */
export const basicBook = 20101;
export const fineBook = 20102;

const firstSlime = 30000;

/** Only the first form of a line comes out of an egg. */
export function hatches(monster: Monster): boolean {
  return monster.id < firstSlime && isOwnable(monster) && firstForm(monster.id) === monster.id;
}

/** The monsters of a rarity that hatch, as items. */
export function hatchlings(rarity: keyof typeof Rarity, stars: number): number[] {
  return [...monsters.values()]
    .filter((monster) => hatches(monster) && rarityOf(monster.id) === Rarity[rarity])
    .map(({ id }) => monsterItem(id, stars));
}

/** Shares its percents out evenly. Whole weights do so exactly, whatever the numbers of monsters are. */
export function poolOf(...shares: Share[]): PoolEntry[] {
  const whole = shares.reduce((product, { ids }) => product * ids.length, 1);
  return shares.flatMap(({ percent, ids }) =>
    ids.map((Id) => ({ Id, Weight: (percent * whole) / ids.length })),
  );
}
