import type { PlayerRecord } from '../../core/records';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    2117: ArenaInfo;
    /** The player has seen his rise (`UpLev`) or fall (`DownLev`). */
    2126: null;
    2201: ArenaDefences;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    arenaData: TierRow;
  }
}

export interface ArenaInfo {
  Player: PlayerRecord;
  Point: number;
  Ranking: number;
  /** The tier, a row of `arenaData`. */
  PVPLev: number;
  /** Power of the defending team. */
  CE: number;
  /** Tries left today, and those bought. */
  LeftCount: number;
  BuyCount: number;
  /** 1 when the player has not seen yet that he has fallen, or risen. */
  DownLev: number;
  UpLev: number;
  Items: ArenaRival[];
}

export interface ArenaRival {
  UserId: number;
  Name: string;
  /** Power of his team. */
  RivalCE: number;
  Point: number;
  Level: number;
  IsNPC: number;
  HeadId: number;
  HeadPic: string;
}

export interface ArenaDefences {
  /** Attacks on the player's team, the newest first. */
  Items: ArenaDefenceRecord[];
  /** Server time. */
  TimeStamp: number;
}

export interface ArenaDefenceRecord {
  Name: string;
  RivalCE: number;
  Level: number;
  HeadId: number;
  HeadPic: string;
  DefenTimeStamp: number;
  /** What the player has gained; 0 or less when his team has lost. */
  Point: number;
}

export interface TierRow {
  arenaNameId: TextId;
  /** The points that lead one tier up, and below which the player falls; 0 where there is no such tier. */
  upScore: number;
  downScore: number;
  /** What everybody in the tier gets each night, in words. */
  baseGift: string;
}
