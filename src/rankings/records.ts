import type { HeadRecord } from '../core/KovData/pictures';

declare module '../core/records' {
  interface GameReplies {
    /** The ranking of the page `Id`. */
    2075: RankingReply;
  }
}

/** Only the lists of the page that was asked for are there: all who are ranked, and the player himself alone. */
export interface RankingReply {
  CEItems?: RankingEntry[];
  UserCE?: RankingEntry[];
  LevelItems?: RankingEntry[];
  UserLevel?: RankingEntry[];
  FlowerItems?: RankingEntry[];
  UserFlower?: RankingEntry[];
}

export interface RankingEntry extends HeadRecord {
  /** The rank, from 1 on. */
  Id: number;
  /** Servers write the name of the user id in one of two ways. */
  Userid?: number;
  UserId?: number;
  NickName: string;
  Level: number;
  CE: number;
  Flower: number;
  /** The figure. */
  AdvenId: number;
}
