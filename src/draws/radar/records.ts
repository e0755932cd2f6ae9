import type { PlayerRecord } from '../../core/records';

declare module '../../core/tables/rows' {
  interface Tables {
    monsterGLData: ScanCostRow;
  }
}

/** What a scan costs: the first of the three amounts that is not 0. */
export interface ScanCostRow {
  /** The radar, 1 to 3. */
  kinds: number;
  /** 1 for one scan, 2 for ten. */
  count: number;
  liCost: number;
  heCost: number;
  diaCost: number;
}

/** What the radar has found. */
export interface RadarDrawReply {
  Items: RadarFind[];
  Player: PlayerRecord;
}

export interface RadarFind {
  /** The monster's own id. */
  Id: number;
  MonsterId: number;
  /** One of `Rarity`. */
  Pro: number;
  Star: number;
}
