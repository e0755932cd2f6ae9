import { taskKinds } from '../task-kinds';
import { filled, goodsText, keyed, type Rows, type WriteText } from './write';

type Chain = [asks: keyof typeof taskKinds, pays: number, amount: number, targets: readonly number[]];

/** The first row of the table, and that of the last chain: it has to end at 900009. */
const first = 300101;
const last = 900001;

/** So often nobody does anything: a chain that ends with it always shows the way to where it is done. */
const never = 9999;

/** Each stage of a chain pays more than the one before: so many times that amount, and some diamonds. */
const chains: readonly Chain[] = [
  ['mainCity', 10014, 1000, [2, 4, 6, 8, 10, 13, 16, 20, 25, 30]],
  ['buildings', 10015, 1000, [15, 25, 40, 60, 80, 100, 130, 160, 200]],
  ['playerLevel', 10004, 2000, [5, 10, 15, 20, 30, 40, 50, 60, 80]],
  ['monsterLevel', 10004, 2000, [5, 10, 20, 30, 40, 50, 65, 80, 100]],
  ['monsterStars', 10023, 20, [2, 3, 4, 5, 6]],
  ['monsterKinds', 10023, 5, [8, 12, 16, 20, 25, 30, 35, 40]],
  ['skillLevel', 20102, 2, [2, 3, 4, 5]],
  ['totemLevel', 99731, 1, [3, 6, 9, 12, 15]],
  ['techs', 20411, 1, [3, 10, 20, 35, 50, 75, 100]],
  ['stars', 20101, 3, [9, 18, 36, 54, 72, 90, 108, 135]],
  ['floors', 10023, 15, [5, 15, 30, 45, 60, 80, 100]],
  ['adventures', 20101, 3, [1, 3, 6, 10, 15, 20, 27]],
  ['victories', 10003, 100, [10, 30, 100, 200, 400, 700, 1000]],
  ['rolls', 10004, 1500, [20, 100, 300, 600, 1000]],
  ['harvests', 10014, 800, [10, 50, 200, 500, 1000]],
  ['hunts', 10004, 1500, [5, 20, 50, 100, 200, 500, never]],
  ['prayers', 511101, 1, [5, 20, 60, 150, 300, 600, never]],
  ['bossFights', 20102, 1, [3, 10, 30, 60, 120, 300, never]],
  ['visits', 10006, 1, [2, 3, 5, 7, 14, 30, 60, 100, 200]],
];

export function ChengjiuMissionData(text: WriteText): Rows<'ChengjiuMissionData'> {
  const rows = chains.flatMap(([asks, pays, amount, targets], index) => {
    const start = index === chains.length - 1 ? last : first + 100 * index;
    const { id: typeid, name, about } = taskKinds[asks];
    return targets.map((tot, stage) => ({
      Id: start + stage,
      nextid: stage < targets.length - 1 ? start + stage + 1 : 0,
      nameid: text(...filled(name, tot)),
      desid: text(...about),
      tot,
      jl: goodsText({ 10001: 10 * (stage + 1), [pays]: amount * (stage + 1) }),
      typeid,
    }));
  });
  return keyed('Id', rows);
}
