import type { GoodsEntry } from '../../core/records';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** Mail, by `Type`. */
    1010: { Items: MailRecord[]; MailItems: MailDots };
    /** A mail was read, and with `IsTake` 1 emptied. */
    1011: { getGoods: GoodsEntry[]; MailItems: MailDots };
    /** All mail of a `Type` was read and emptied. */
    2090: { getGoods: GoodsEntry[] };
    /** All mail of a `Type` that was read is gone. */
    2099: null;
    /** The reports of a kind. With an `Id` that one is marked as read first, with 0 all of them are. */
    2198: { Items: MonsterReport[] };
    2199: { Items: ResourceReport[] };
    2205: { Items: PvpReport[] };
    /** Messages were deleted. */
    2214: null;
    2230: { MonsterRed: boolean; BattleRed: boolean; ResourceRed: boolean };
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    /** The wild monsters of the war map. */
    StationMonsterData: StationMonsterRow;
  }
}

export interface StationMonsterRow {
  Id: number;
  nameid: TextId;
  /** Its picture in "tileMap/monster". */
  pic: string;
}

/** Which kinds of mail hold something new. */
export interface MailDots {
  IsSystem: boolean;
  IsNotice: boolean;
  IsFriend: boolean;
}

export interface Message {
  Id: number;
  /** 0 or 1. */
  IsRead: number;
  /** As it is shown. */
  Time: string;
}

export interface MailRecord extends Message {
  Title: string;
  Content: string;
  Tools: GoodsEntry[];
  /** There is something to take. */
  IsTake: boolean;
}

/** A fight against a wild monster. */
export interface MonsterReport extends Message {
  /** 1 if it was won. */
  Result: number;
  /** A row of `StationMonsterData`. */
  TypeId: number;
  Level: number;
  Name: string;
  CE: number;
  GetGoods: GoodsEntry[];
}

/** Resources were gathered. */
export interface ResourceReport extends Message {
  /** The kind of the site, 1 to 4, and its level. */
  Type: number;
  Lv: number;
  FinalGet: number;
  /** What others have taken of it. */
  Lose: number;
}

/** A fight between two players: C attacked, D defended. */
export interface PvpReport extends Message {
  /** Who won. */
  Winner: number;
  UserIdC: number;
  NameC: string;
  AbbNameC: string;
  LevelC: number;
  CEC: number;
  MCountC: number;
  HpNumC: number;
  HeadIdC: number;
  HeadPicC: string;
  UserIdD: number;
  NameD: string;
  AbbNameD: string;
  LevelD: number;
  CED: number;
  MCountD: number;
  HpNumD: number;
  HeadIdD: number;
  HeadPicD: string;
  /** 3: the fight was over a site, of the kind `TypeId`. */
  NewsType: number;
  TypeId: number;
  MinesLv: number;
  /** Who held the site; 0 for nobody. */
  MinesUserId: number;
  /** The resource that has changed hands, and how much the viewer has gained or, below 0, lost. */
  Type: number;
  Lose: number;
  Result: number;
}
