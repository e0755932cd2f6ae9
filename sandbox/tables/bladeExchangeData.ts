import { type Goods, goodsText, keyed, type Rows } from './write';

/** What a place brings once it was reached, for so many blade coins. */
const milestones: readonly [place: number, coins: number, goods: Goods][] = [
  [60, 20, { 10001: 20, 20402: 1 }],
  [50, 40, { 10001: 30, 10006: 1 }],
  [40, 60, { 10001: 40, 20102: 2 }],
  [30, 90, { 10001: 50, 10006: 2 }],
  [20, 120, { 10001: 60, 20403: 2, 20413: 2 }],
  [15, 160, { 10001: 80, 10007: 1 }],
  [10, 200, { 10001: 100, 20103: 2 }],
  [5, 250, { 10001: 120, 10007: 2 }],
  [3, 300, { 10001: 150, 10023: 60 }],
  [1, 400, { 10001: 200, 10025: 1 }],
];

export function bladeExchangeData(): Rows<'bladeExchangeData'> {
  return keyed(
    'id',
    milestones.map(([needRank, needIcon, goods], at) => ({
      id: at + 1,
      needRank,
      needIcon,
      content: goodsText(goods),
    })),
  );
}
