import type { TextId } from '../core/tables/rows';

declare module '../core/tables/rows' {
  interface Tables {
    rankActData: ContestRow;
    onlineTimeData: OnlineGiftRow;
    caiyuanguangjinData: CardRow;
    growthFundData: GrowthFundRow;
    monsterFundData: FundRow;
  }
}

/** How far a gift has come. */
export const GiftState = { notMet: 0, claimable: 1, claimed: 2 } as const;

/** A day of the contest. Prizes are JSON: lists of goods. */
export interface ContestRow {
  rowid: number;
  /** Today's leaderboard, 1 to 5. */
  type: number;
  rank1: string;
  rank25: string;
  rank610: string;
  rank1120: string;
  /** What everybody gets who meets a condition, and that condition in words, with its amount. */
  goods: string;
  desid: TextId;
  value: number;
}

export interface OnlineGiftRow {
  rowid: number;
  /** Minutes online in a day. */
  value: number;
  /** JSON: a list of goods. */
  getgoods: string;
}

export interface CardRow {
  /** Also the store's product. */
  rowid: number;
  nameid: TextId;
  /** 0: it never ends. */
  forever: number;
  /** Days. */
  effective: number;
  /** JSON: lists of `id` and `count`. What it brings every day, and at once. */
  getgoods: string;
  getgoods2: string;
}

export interface FundRow {
  rowid: number;
  /** The level, or the day of a login, that it waits for. */
  value: number;
  /** JSON: a list of goods. */
  getgoods: string;
}

export interface GrowthFundRow extends FundRow {
  /** JSON: goods for those who were of a low level when they bought it. */
  getgoods2: string;
}
