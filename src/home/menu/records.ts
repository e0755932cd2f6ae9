import type { PlayerRecord, RewardEntry } from '../../core/records';
import type { TextId } from '../../core/tables/rows';
import type { WishFragment } from '../../social/older/wishes/records';

declare module '../../core/records' {
  interface GameReplies {
    /** The player's statistics. */
    2030: StatisticsEntry[];
    /** Who the player `Id` is. */
    2076: { Items: RivalRecord[] };
    /** With an `Id` a fund, without it what the player can wish for. */
    2086: FundReply | { UserWishItems: WishFragment[] };
    2244: { VipLv: number; VipExp: number; Exp: number };
    /** The kinds of monsters that the player has, and how many of each. */
    2266: { MonsterId: number; Count: number }[];
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    homeBtnData: MenuButtonRow;
    InformationData: StatisticsRow;
  }
}

export interface StatisticsEntry {
  /** Row of `InformationData`. */
  Id: number;
  Count: number;
}

export interface FeatureList {
  Items: {
    /** Row of `MainOpenData`. */
    Id: number;
    /** 0 not begun, 1 under way, 2 done and rewarded. */
    State: number;
    CurTaskItems: {
      /** 1: the reward can be claimed, 2: it was. */
      State: number;
      TaskItems: { TaskId: number; Progress: number }[];
    };
  }[];
  /** Ids of the features with a red dot. */
  RedItems: number[];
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

/** A button of the main menu. */
export interface MenuButtonRow {
  rowid: number;
  /** Its place among the others. */
  position: number;
  /** The player level from which it is there. */
  showlev: number;
  /** 2 hides it on the war map, 3 in the home. */
  visibleState: number;
  /** Where it stands: 1 the drawer, 2 and 3 on the right, 4 the bottom bar, 5 on the left, 6 places of their own. */
  kinds: number;
  /** What it opens. */
  gotoScene: number;
  DesId: TextId;
  /** Picture under "ui_SeneBtn/". */
  pic: string;
}

export interface StatisticsRow {
  rowid: number;
  /** Its group, 1 to 5. */
  nType: number;
  nameId: TextId;
  /** 1 a count, anything else a percentage. */
  numType: number;
}
