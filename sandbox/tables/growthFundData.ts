import { goodsText, keyed, type Rows } from './write';

const levels = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60];

/** The diamonds of a row, by its place. Who buys the fund early gets more at every level. */
const diamondsAt = (place: number): number => 150 + 50 * place;

export const growthFund = {
  /** The store's product, and its price in yuan. */
  id: 50001,
  price: 98,
  diamonds: levels.reduce((sum, _, place) => sum + diamondsAt(place), 0),
};

export function growthFundData(): Rows<'growthFundData'> {
  return keyed(
    'rowid',
    levels.map((value, place) => ({
      rowid: place + 1,
      value,
      getgoods: goodsText({ 10001: diamondsAt(place) }),
      getgoods2: goodsText({ 10006: 1, 10004: 200 * value }),
    })),
  );
}
