import { type Goods, goodsText, keyed, type Rows } from './write';

/** By minutes online in a day. With the sign-in they bring some three batteries a day. */
const gifts: Record<number, Goods> = {
  5: { 10004: 2000, 20401: 1 },
  15: { 10006: 1, 10014: 800 },
  30: { 10014: 1500, 20402: 1 },
  60: { 10006: 1, 10004: 5000 },
  120: { 20102: 2, 20412: 2 },
};

export function onlineTimeData(): Rows<'onlineTimeData'> {
  return keyed(
    'rowid',
    Object.entries(gifts).map(([minutes, goods], at) => ({
      rowid: at + 1,
      value: Number(minutes),
      getgoods: goodsText(goods),
    })),
  );
}
