import type { FloorPrize } from '../../src/adventure/tower/records';
import { type Floor, floors, towers } from './tower-floors';
import type { Rows } from './write';

export function TestTowerDetailData(): Rows<'TestTowerDetailData'> {
  return Object.fromEntries(
    floors.map((floor) => [
      floor.id,
      {
        mapid: 10000 * floor.tower + floor.number,
        wp: JSON.stringify([10004, ...towers[floor.tower - 1]!.finds].map((id) => ({ id }))),
        wp2: JSON.stringify([prizeOf(floor)]),
        zrid: floor.id,
      },
    ]),
  );
}

/** Whoever beats a guard for the first time finds a totem, a finer one the higher he stands. */
export function prizeOf({ tower, number, isGuarded }: Floor): FloorPrize {
  if (!isGuarded) return { Item: 0, Count: 0 };
  const { sets, floors: count } = towers[tower - 1]!;
  const turn = number / 5 - 1;
  const quality = 2 + Math.round((3 * number) / count);
  return { Item: 90000 + 100 * sets[turn % sets.length]! + 10 * quality + 1 + (turn % 6), Count: 1 };
}
