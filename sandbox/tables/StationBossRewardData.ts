import { type Goods, goodsText, type Rows } from './write';

/** From which rank on, and what each is worth. */
const brackets: readonly [from: number, goods: Goods][] = [
  [1, { 10001: 60, 10018: 400, 20103: 2 }],
  [2, { 10001: 50, 10018: 350, 20103: 1 }],
  [3, { 10001: 40, 10018: 300, 20103: 1 }],
  [4, { 10001: 30, 10018: 200, 20102: 2 }],
  [11, { 10001: 20, 10018: 100, 20102: 1 }],
];

/** The last bracket is open downwards. */
const open = 9999;

/** What the boss of a legion leaves to those who have hurt him. */
export function StationBossRewardData(): Rows<'StationBossRewardData'> {
  const rows = brackets.map(([startRank, goods], at) => {
    const next = brackets[at + 1]?.[0];
    return { startRank, endRank: next ? next - 1 : open, reward: goodsText(goods) };
  });
  return Object.fromEntries(rows.map((row, at) => [at + 1, row]));
}
