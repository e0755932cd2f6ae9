import type { PlayerRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    2237: BladeArenaInfo;
    2238: BladeRankingInfo;
    2239: BladeMilestoneInfo;
    /** The player's battles, the newest first. */
    2240: BladeRecordRow[];
    /** Claims what a rank has earned. */
    2242: BladeMilestoneInfo & { GetGoods: RewardEntry[]; Player: PlayerRecord };
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    bladeRankData: BladeBracketRow;
    bladeExchangeData: BladeMilestoneRow;
  }
}

export interface BladeArenaInfo {
  Player: PlayerRecord;
  /** The player's place, from 1. */
  Rank: number;
  /** Victories in a row. */
  WinNum: number;
  /** Power of the defending team. */
  CE: number;
  /** Server time at which the next reward comes, or 0. */
  SendRewardTimeStamp: number;
  /** Tries left today, those of a day, and those bought. */
  LeftCount: number;
  MaxCount: number;
  BuyCount: number;
  Items: BladeRival[];
}

export interface BladeRival {
  UserId: number;
  Name: string;
  CE: number;
  Rank: number;
  Level: number;
  HeadId: number;
  HeadPic: string;
}

export interface BladeRankingInfo {
  /** The player's own place. */
  Rank: number;
  /** The first one comes first. */
  Items: BladeRankRow[];
  /** The figure of the first one. */
  AdvenId: number;
}

export interface BladeRankRow extends BladeRival {
  /** The legion, both may be empty. */
  GroupName: string;
  AbbName: string;
}

export interface BladeRecordRow extends Omit<BladeRival, 'UserId'> {
  /** 1: the player has won. */
  Result: number;
  /** By how many places the player has moved. */
  Rank: number;
}

export interface BladeMilestoneInfo {
  Rank: number;
  Items: BladeMilestone[];
}

export interface BladeMilestone {
  /** Row of `bladeExchangeData`. */
  TaksId: number;
  /** 0 the rank was not reached yet, 1 claimed, 2 claimable. */
  State: number;
}

/** What the places from `sRank` to `eRank` are paid. */
export interface BladeBracketRow {
  sRank: number;
  eRank: number;
  /** The places in words. */
  decid: string | number;
  /** Goods as JSON, whose keys may lack their quotes. */
  content: string;
}

export interface BladeMilestoneRow {
  needRank: number;
  /** Blade coins. */
  needIcon: number;
  content: string;
}
