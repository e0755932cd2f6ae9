import { hatchlings } from './egg-pools';
import { type Goods, goodsText, keyed, type Rows } from './write';

const [rare = 0] = hatchlings('r', 2);
const [precious = 0] = hatchlings('sr', 2);

/** By the days on which the player has come since he has the fund. */
const days: Record<number, Goods> = {
  1: { [rare]: 1, 10001: 60 },
  2: { 10007: 1, 20102: 2 },
  3: { 10006: 3, 10023: 50 },
  5: { 10007: 2, 20102: 3 },
  7: { [precious]: 1, 10025: 1 },
  10: { 10007: 3, 10023: 100 },
  14: { 10025: 2, 20103: 3 },
};

export const monsterFund = {
  /** The store's product, and its price in yuan. */
  id: 50002,
  price: 68,
  days: Math.max(...Object.keys(days).map(Number)),
};

export function monsterFundData(): Rows<'monsterFundData'> {
  return keyed(
    'rowid',
    Object.entries(days).map(([day, goods], place) => ({
      rowid: place + 1,
      value: Number(day),
      getgoods: goodsText(goods),
    })),
  );
}
