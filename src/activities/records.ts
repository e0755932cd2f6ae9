import type { GoodsEntry, PlayerRecord } from '../core/records';
import type { TextId } from '../core/tables/rows';

declare module '../core/records' {
  interface GameReplies {
    /** The activities on offer, with the entries of the activity `Id`, or of the one that the server chooses. */
    2065: ActListReply;
    /** Claims the entry `Id` of the activity `ActId`. */
    2101: ActListReply;
  }
}

declare module '../core/tables/rows' {
  interface Tables {
    actZXData: ActivityRow;
    actZX2Data: ActivityEndRow;
    actKData: ActivityEntryRow;
  }
}

/** The activities, by their ids. */
export const Activity = {
  sevenDays: 1,
  signIn: 2,
  level: 3,
  power: 4,
  firstRecharge: 5,
  dailyRecharge: 6,
  smallPacks: 7,
  limitedPacks: 9,
  wheels: 10,
  stamina: 12,
  fateCards: 13,
} as const;

/** How far an entry has come. Activity 7 counts purchases there instead. */
export const EntryState = { notMet: 0, claimed: 1, claimable: 2 } as const;

export interface ActListReply {
  Item: ActEntry[];
  Player?: PlayerRecord;
  /** What a claim has brought. */
  getGoods: GoodsEntry[];
  /** The activity that was asked for. */
  Id: number;
  /** 1: the player has turned the fate cards over. */
  TowerCardState: number;
  /** Stamina that the player has spent during the event. */
  ChickActSp: number;
  /** The day of the sign-in that a VIP can claim a second time, and 1 while he can. */
  VIPRewardTaskId: number;
  VIPRewardState: number;
}

export interface ActEntry {
  /** One of `Activity`. */
  Id: number;
  /** Something waits there. */
  IsRead: number;
  /** Only of the activity that was asked for. */
  CurActItem: CurActItem[];
  /** Today's place in the list of the daily recharge. */
  Act6Index: number;
  /** The packs of the limited offers. */
  Act8Item?: LimitedPacks;
  /** Stamina that the whole server has spent during the event. */
  ChickTotalSp: number;
  /** When the wheels turn, in words. */
  OpenDay: string;
  /** Stamina spent, then what each of the two wheels has used of it. */
  DishItem: number[];
}

export interface CurActItem {
  /** A row of the activity's table. */
  Id: number;
  /** One of `EntryState`; of activity 7 how often it was bought. */
  State: number;
  /** 0 it can be bought, 1 it cannot, 2 the bag is full. */
  IsBuy: number;
  /** In yuan. */
  Price: number;
  /** The store's product. */
  GoodsId: number;
  /** The player's progress towards it. */
  Process: number;
}

export interface LimitedPacks {
  Items: LimitedPack[];
  /** Ids of the packs that sell best. */
  HotItems: number[];
}

export interface LimitedPack {
  /** Row of `actxdlbData`. */
  Id: number;
  /** 1 growth, 2 monsters, 3 speeding up, 4 anything. */
  GiftType: number;
  /** What is charged of the full price, in percent. */
  Rate: number;
  Price: number;
  IsBuy: number;
  /** 1 real money, 2 diamonds, 10 coupons. */
  PriceType: number;
  GoodsId: number;
  Reward: GoodsEntry[];
  /** Server time at which the offer ends. */
  LeftTimeStamp: number;
}

export interface ActivityRow {
  /** The activity. */
  rowid: number;
  TitleId: TextId;
  /** The kind of its tag: 1, 2 for good, 4 for beginners. */
  stat: number;
}

/** When an activity ends. */
export interface ActivityEndRow {
  rowid: number;
  /** 601 the daily recharge, 701 the small packs. */
  actid: number;
  /** A day as spreadsheets count them. */
  enddate: number;
}

/** An entry of an activity, or a prize. Each activity has a range of ids of its own. */
export interface ActivityEntryRow {
  rowid: number;
  /** The group of a prize or a chest. */
  Type: number;
  /** The goal, in words. */
  DesId: TextId;
  /** The day of a sign-in, or the place of a prize on its wheel. */
  value1: number;
  /** The amount that a goal asks for. */
  value2: number;
  /** JSON: a list of goods; of a wheel one `{Item, Count}`. */
  value3: string;
  /** The VIP level that gets the goods of a day twice; 0 for none. */
  VipLevel: number;
}

export interface FeatureList {
  Items: {
    /** Row of `MainOpenData`. */
    Id: number;
    /** 0 not begun, 1 under way, 2 done and rewarded. */
    State: number;
    /** A server may leave it out where nothing has begun. */
    CurTaskItems?: {
      /** 1: the reward can be claimed, 2: it was. */
      State: number;
      TaskItems: { TaskId: number; Progress: number }[];
    };
  }[];
  /** Ids of the features with a red dot. */
  RedItems: number[];
}
