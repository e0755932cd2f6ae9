import { type Goods, keyed, type Rows, type Words, type WriteText } from './write';

interface Card {
  /** Also the store's product. */
  id: number;
  name: Words;
  /** In yuan. */
  price: number;
  /** Without any it never ends. */
  days?: number;
  atOnce: Goods;
  daily: Goods;
}

export const monthlyCard: Card & { days: number } = {
  id: 50011,
  name: ['月卡', '月卡', 'Monthly card'],
  price: 30,
  days: 30,
  atOnce: { 10001: 300 },
  daily: { 10001: 100, 10006: 1 },
};

export const permanentCard: Card = {
  id: 50012,
  name: ['永久卡', '永久卡', 'Lifelong card'],
  price: 98,
  atOnce: { 10001: 980, 10025: 1 },
  daily: { 10001: 60, 10004: 5000 },
};

export function caiyuanguangjinData(text: WriteText): Rows<'caiyuanguangjinData'> {
  return keyed(
    'rowid',
    [monthlyCard, permanentCard].map(({ id, name, days = 0, atOnce, daily }) => ({
      rowid: id,
      nameid: text(...name),
      forever: days && 1,
      effective: days,
      getgoods: cardGoods(daily),
      getgoods2: cardGoods(atOnce),
    })),
  );
}

/** This table writes its goods with small letters. */
function cardGoods(goods: Goods): string {
  return JSON.stringify(Object.entries(goods).map(([id, count]) => ({ id: Number(id), count })));
}
