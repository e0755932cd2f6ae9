import { type Goods, goodsText, type Rows } from './write';

/** What players get for their own stamina. Others take these rows for chests from the eleventh on. */
const rewards: readonly (readonly [stamina: number, goods: Goods])[] = [
  [100, { 10004: 2000, 20101: 1 }],
  [300, { 10014: 1000, 10015: 1000 }],
  [600, { 10001: 20, 20401: 2 }],
  [1000, { 10004: 8000, 10023: 5 }],
  [1500, { 10014: 3000, 10015: 3000, 20102: 1 }],
  [2000, { 10001: 40, 20402: 2 }],
  [2600, { 10004: 20000, 20102: 2 }],
  [3200, { 10001: 80, 10007: 1 }],
];

export function chiJiActData(): Rows<'chiJiActData'> {
  return Object.fromEntries(
    rewards.map(([needSp, goods], index) => [index + 1, { needSp, getGoods: goodsText(goods) }]),
  );
}
