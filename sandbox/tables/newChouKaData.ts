import { basicBook, fineBook, hatchlings, poolOf } from './egg-pools';
import { keyed, type Rows, range } from './write';

/** Every day other rare monsters wait in the plain eggs. The first three are shown beside them. */
export function newChouKaData(): Rows<'newChouKaData'> {
  const days = range(1, 7).map((week) => {
    const pool = poolOf(
      { percent: 3, ids: turn(hatchlings('ssr', 1), 2, week) },
      { percent: 15, ids: turn(hatchlings('sr', 1), 4, week) },
      { percent: 42, ids: [...hatchlings('r', 1), fineBook] },
      { percent: 40, ids: [...hatchlings('n', 1), basicBook] },
    );
    return { id: week, week, getgoods: JSON.stringify(pool) };
  });
  return keyed('id', days);
}

/** So many of a list, which goes round in the course of a week. */
function turn(ids: readonly number[], count: number, day: number): number[] {
  return range(0, count - 1).map((place) => ids[((day - 1) * count + place) % ids.length]!);
}
