import type { PlayerRecord, RewardEntry } from '../core/records';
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

export interface TabList {
  Items: number[];
  /** Tabs with a red dot. */
  RedItems: number[];
}

/** What was claimed; `Id` is the tab, 1 to 5. */
export interface WelfareClaim {
  Id: number;
  GetGoods: RewardEntry[];
  Player: PlayerRecord;
}

/** The contest of a new server. */
export interface ContestReply {
  /** Row of `rankActData`. */
  Id: number;
  /** The player's; above 20 he is not ranked. */
  Rank: number;
  /** Who is first, unless nobody is. */
  Rank1?: Pick<PlayerRecord, 'NickName' | 'Level' | 'HeadId' | 'HeadPic'>;
  /** Of the reward: 0 not met, 1 claimable, 2 claimed. */
  State: number;
  EndTimeStamp: number;
}

/** Gifts for the time spent online. */
export interface OnlineReply {
  /** Seconds online today. */
  OnlineTimes: number;
  /** Rows of `onlineTimeData` whose gift was taken today. */
  ReceiveItems: number[];
  /** Server time at which the next gift comes, or 0, and its place in the list. */
  NextTimeStamp: number;
  Index: number;
}

/** A card that gives goods every day. */
export interface CardEntry {
  /** Row of `caiyuanguangjinData`. */
  Id: number;
  /** 0 not owned, 1 today's goods can be claimed, 2 they were. */
  State: number;
  /** Days left. */
  LeftTime: number;
  /** What is left of the price, in tenths; 0 is all of it. */
  Rate: number;
  /** In yuan. */
  Price: number;
}

export interface FundReply {
  /** Rows of the fund: 0 not met, 1 claimable, 2 claimed. */
  Items: { Id: number; State: number }[];
  IsBuy: boolean;
  GrowUpFundLv: number;
  CurCount: number;
  MaxCount: number;
}
