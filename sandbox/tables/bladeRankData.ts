import { goodsText, keyed, type Rows } from './write';

/** From which place on, and the diamonds and blade coins a day. */
const brackets: readonly [from: number, diamonds: number, coins: number][] = [
  [1, 150, 300],
  [2, 130, 290],
  [3, 120, 280],
  [4, 100, 270],
  [11, 80, 260],
  [21, 60, 240],
  [31, 45, 220],
  [51, 30, 200],
];

/** Nobody stands behind it. */
const lastPlace = 99_999;

export function bladeRankData(): Rows<'bladeRankData'> {
  return keyed(
    'id',
    brackets.map(([from, diamonds, coins], at) => {
      const next = brackets[at + 1]?.[0];
      const to = next ? next - 1 : lastPlace;
      return {
        id: at + 1,
        sRank: from,
        eRank: to,
        decid: from === to ? from : next ? `${from}-${to}` : `${from}+`,
        content: goodsText({ 10001: diamonds, 10020: coins }),
      };
    }),
  );
}
