import { type Goods, goodsText, keyed, type Rows } from './write';

const first = 1001;

/** The chests that a legion's activity of the day opens, from the first one to the last. */
const chests: readonly { active: number; goods: Goods }[] = [
  { active: 30, goods: { 10018: 50, 10004: 3000, 20101: 1 } },
  { active: 90, goods: { 10014: 2500, 10015: 2500, 99611: 2 } },
  { active: 170, goods: { 10001: 20, 20401: 2 } },
  { active: 270, goods: { 10004: 8000, 20102: 1 } },
  { active: 400, goods: { 10001: 50, 10018: 200, 10006: 1 } },
];

export function GroupActiveBoxData(): Rows<'GroupActiveBoxData'> {
  return keyed(
    'rowid',
    chests.map(({ active, goods }, index) => ({ rowid: first + index, active, jl: goodsText(goods) })),
  );
}
