/*
 * Lists the prizes as tuples and turns each into a row numbered by its place in the list, from 1,
 * so moving a prize changes its `rowid`.
 */
import { type Goods, goodsText, keyed, type Rows } from './write';

type Prize = [kind: number, startRank: number, overRank: number, goods: Goods];

const beaten = 1;
const escaped = 2;
const lastHit = 3;
const everybody = 99_999_999;

/**
 * Both rank bounds belong to the group, so the next one starts one higher: 1, then 2 to 3, then 4
 * to 10. The last hit has no rank and takes 0 for both.
 */
const prizes: readonly Prize[] = [
  [beaten, 1, 1, { 10001: 40, 20103: 1, 10004: 8000 }],
  [beaten, 2, 3, { 10001: 30, 20102: 2, 10004: 6000 }],
  [beaten, 4, 10, { 10001: 20, 20102: 1, 10004: 4000 }],
  [beaten, 11, everybody, { 10001: 10, 20101: 2, 10004: 2000 }],
  [lastHit, 0, 0, { 10001: 20, 20103: 1 }],
  [escaped, 1, 1, { 10001: 20, 20102: 1, 10004: 4000 }],
  [escaped, 2, 10, { 10001: 10, 20101: 2, 10004: 2000 }],
  [escaped, 11, everybody, { 20101: 1, 10004: 1000 }],
];

/** What the world boss leaves to those who have hit him. */
export function BossRewardData(): Rows<'BossRewardData'> {
  return keyed(
    'rowid',
    prizes.map(([rewardKind, startRank, overRank, goods], at) => ({
      rowid: at + 1,
      rewardKind,
      startRank,
      overRank,
      reward: goodsText(goods),
    })),
  );
}
