import { type Goods, goodsText, keyed, type Rows } from './write';

const first = 1001;

/** The chests of the day, from the first one to the last. */
const chests: readonly Goods[] = [
  { 10004: 2000, 20101: 1 },
  { 10014: 1500, 10015: 1500, 99611: 2 },
  { 10004: 4000, 20401: 2 },
  { 10001: 20, 20102: 1 },
  { 10001: 40, 10006: 1, 7130003: 1 },
];

export function taskHybxData(): Rows<'taskHybxData'> {
  return keyed(
    'rowid',
    chests.map((goods, index) => ({
      rowid: first + index,
      hyd: 20 * (index + 1),
      bxspname: `hydbx/bao${index + 2}`,
      items: goodsText(goods),
    })),
  );
}
