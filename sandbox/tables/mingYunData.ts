import { Activity } from '../../src/activities/records';
import { deeds } from '../task-kinds';
import { firstEntry } from './activities';
import { type Goods, goodsText, type Rows, type WriteText } from './write';

type Fate = readonly [deed: keyof typeof deeds, count: number, goods: Goods];

/** What the cards can ask for. Each day brings one of the first half, and one of the second. */
const fates: readonly Fate[] = [
  ['victories', 6, { 10001: 15, 10004: 3000 }],
  ['rolls', 12, { 10001: 15, 10023: 3 }],
  ['constructions', 3, { 10014: 1500, 10015: 1500 }],
  ['sweeps', 4, { 10004: 6000, 20101: 1 }],
  ['harvests', 6, { 10004: 4000, 20401: 1 }],
  ['meals', 3, { 10001: 15, 20101: 2 }],
  ['trainings', 2, { 10023: 5, 10004: 2000 }],
  ['lessons', 2, { 20102: 1, 10004: 2000 }],
];

export function mingYunData(text: WriteText): Rows<'mingYunData'> {
  return Object.fromEntries(
    fates.map(([deed, Count, goods], index) => {
      const { id, name } = deeds[deed];
      const row = { des: String(text(...name)), Count, TaskId: id, getgoods: goodsText(goods) };
      return [firstEntry(Activity.fateCards) + index, row];
    }),
  );
}
