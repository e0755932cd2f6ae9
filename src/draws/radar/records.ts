import type { PlayerRecord } from '../../core/records';

/** What the radar has found. */
export interface RadarDrawReply {
  Items: RadarFind[];
  Player: PlayerRecord;
}

export interface RadarFind {
  Id: number;
  MonsterId: number;
  /** Its rarity. */
  Pro: number;
  Star: number;
}
