import type { TowerEntry } from '../../core/KovData/slots';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The floors of the tower `Id`. */
    2058: TowerFloorsReply;
    /** The monsters `MIds` go up to the floor `Id`. */
    2059: BattleData;
    2061: TowerListReply;
    /** Whom the player can send to the floor `Id`, and who waits there. */
    2064: FormationData;
    /** More tries: `Id` is a row of `BuyCountData`. */
    2136: { LeftCount: number };
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    TestTowerData: TowerRow;
    TestTowerDetailData: FloorRow;
    TestTowerMonsterData: GuardRow;
  }
}

export interface TowerListReply {
  Items: TowerEntry[];
  ClearList?: number[];
}

export interface TowerFloorsReply {
  /** From the bottom up. */
  TowerLayerItem: TowerFloor[];
  /** Tries bought today. */
  TowerItems: { BuyCount: number }[];
  /** The floors that can be swept. */
  ClearList?: number[];
  /** The floor on which a team is on its way; 0 for none. */
  CurMopUpId: number;
}

export interface TowerFloor {
  Id: number;
  LayerName: string;
  /** One of `FloorState`; any other number is a floor that was won. */
  State: number;
}

export const FloorState = { locked: 0, next: 1 } as const;

export interface TowerRow {
  NameId: TextId;
  DesId: TextId;
  /** What a victory costs, and how often a day there is one. */
  xc: string;
  ac: string;
  /** JSON: lists of item ids. The first tower has one for each day of the week, from Monday on. */
  wp: string;
  /** JSON: the monsters that live there, as a list of `{ id }`. */
  zr: string;
}

export interface FloorRow {
  /** 10000 for each tower, and the number of the floor. */
  mapid: number;
  /** JSON: what may be found, as a list of `{ id }`. */
  wp: string;
  /** JSON: what the first victory brings besides, as a list of `FloorPrize`. */
  wp2: string;
  /** Whose guards stand there. */
  zrid: number;
}

export interface FloorPrize {
  /** 0 for none. */
  Item: number;
  Count: number;
}

/** One of the monsters that guard a floor. */
export interface GuardRow {
  zrid: number;
  monsterId: number;
  star: number;
  level: number;
}
