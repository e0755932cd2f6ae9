import type { PlayerRecord, RewardEntry } from '../core/records';

/*
 * What the server tells of legions. Requests that mean something else in the older association, or elsewhere, stand in
 * `src/double-requests.ts`.
 */
declare module '../core/records' {
  interface GameReplies {
    /** Legions that the player can join, and those whose name holds a text. */
    2103: LegionList;
    2104: LegionList;
    /** The player joins the legion `GroupId`, or applies there. That legion comes first in the list. */
    2105: LegionList;
    /** The player `Id` leaves his legion; without it the leader disbands it. */
    2108: null;
    /** Who wants to join. */
    2111: Applications;
    /** Applicants are taken in or turned away. */
    2112: Applications;
    2170: LegionReply;
    /** The legion's techs, and what the player can still donate. */
    2171: LegionTechReply;
    2174: LegionTechReply;
    2175: LegionDonationReply;
    2173: { Items: LegionNews[] };
    2176: { Items: Contribution[] };
    2177: ActivityReply;
    2178: ActivityBoxReply;
    2245: LegionHelpList;
    2247: null;
  }
}

/** What a member may do follows from his role, see `checkLegionIsCanDo`. */
export const Role = { elite: 101, officer: 102, leader: 103, member: 104 } as const;

/** What takes a right: rows of `GroupPowerData`. */
export const Right = {
  applications: 10001,
  ranks: 10002,
  declaration: 10003,
  notice: 10004,
  expulsion: 10005,
  terms: 10008,
  flag: 10009,
  name: 10010,
  recommendation: 10011,
  disbanding: 10012,
  leaving: 10013,
} as const;

export interface GroupBasicData {
  GroupName: string;
  /** Stands before the names of the members. */
  GroupAddName: string;
  /** The number of the flag, from 1. */
  ImgId: number;
  GroupLv: number;
  CurExp: number;
  NextExp: number;
  CE: number;
  LeaderName: string;
  CurNum: number;
  MaxNum: number;
  Rank: number;
  /** For members. */
  GroupNotice: string;
  /** For everybody. */
  Dec: string;
  /** The latest news, with colours. */
  Dynamic: string;
  /** That of the player, see `Role`. */
  Role: number;
  ApplyRed: boolean;
  TecRed: boolean;
  HelpRed: boolean;
  BossStartTimeStamp: number;
  /** 0 while the boss is not there. */
  BossEndTimeStamp: number;
  /** 0 when everybody can join; else the level and the power that it takes. */
  JoinType: number;
  JoinLv: number;
  JoinCE: number;
  /** 1 when nobody joins without being looked at. */
  Audit: number;
}

export type LegionReply = GroupBasicData & { Player: PlayerRecord };

export interface LegionList {
  GroupItem: GroupItem[];
  /** How many applications of the player wait, and how many can. */
  ApplyNum: number;
  ApplyMax: number;
  Player: PlayerRecord;
}

/** A legion of the list. */
export interface GroupItem {
  GroupId: number;
  ImgId: number;
  GroupAbbName: string;
  GroupName: string;
  LeaderName: string;
  CurNum: number;
  MaxNum: number;
  CE: number;
  /** 0 when the player can join, 1 when he has to apply, 2 when he does not meet the conditions. */
  JoinType: number;
  /** The level that it takes. */
  JoinLv: number;
  /** The player has applied. */
  IsApply: boolean;
}

export interface GPItem {
  UserId: number;
  Name: string;
  Level: number;
  CE: number;
  /** See `Role`; the older association counts from 0. */
  Role: number;
  /** Server time at which he was last seen. */
  EndAccessTime: number;
  Sxe: number;
  /** His figure. */
  AdvenId: number;
  HeadPic: string;
  HeadId: number;
}

export interface Applications {
  GAItem: GAItem[];
  Player: PlayerRecord;
}

export interface GAItem {
  UserId: number;
  Name: string;
  Level: number;
  CE: number;
  HeadPic: string;
  HeadId: number;
}

export interface LegionNews {
  /** With colours. */
  Content: string;
  /** In the words of the server. */
  NewCreateTime: string;
}

/** What a member has given, today, this week and ever. */
export interface Contribution {
  UserId: number;
  NickName: string;
  DayConb: number;
  WeekConb: number;
  TotalConb: number;
}

export interface LegionTechReply {
  Items: LegionTech[];
  /** The techs that the leaders recommend. */
  TecRecoItems: number[];
  /** Donations that the player can make now, and when there is one more. */
  Count: number;
  LeftTimeStamp: number;
}

export interface LegionTech {
  TypeId: number;
  Level: number;
  CurExp: number;
  NextExp: number;
}

export interface LegionDonationReply extends LegionTechReply {
  GroupBasicData: GroupBasicData;
  /** What was donated: a row of `GroupDonateData`. */
  Type: number;
  Player: PlayerRecord;
}

export interface ActivityReply {
  CurActive: number;
  ActiveMax: number;
  /** When all begins anew. */
  NextTimeStamp: number;
  /** Rows of `BingTuanMissionData`, and how often the legion has done that. */
  Items: { TaskId: number; Progress: number }[];
  BoxItems: ActivityBox[];
}

export interface ActivityBox {
  Id: number;
  /** The player has opened it. */
  IsReward: boolean;
}

export interface ActivityBoxReply {
  getGoods: RewardEntry[];
  IsLvUp: boolean;
  Player: PlayerRecord;
  BoxItems: ActivityBox[];
}

export interface LegionHelpList {
  SelfItems: UpgradeHelpEntry[];
  Items: UpgradeHelpEntry[];
}

/** The construction of a building that other members can speed up. */
export interface UpgradeHelpEntry {
  UserId: number;
  NickName: string;
  CityId: number;
  CityLv: number;
  CurCount: number;
  MaxCount: number;
  /** The player has helped already. */
  IsHelp: boolean;
}
