import type { FormationData, PlayerRecord, RewardEntry } from '../../../core/records';
import type { TextId } from '../../../core/tables/rows';

declare module '../../../core/records' {
  interface GameReplies {
    /** How a team is doing that was sent out, or waits to be. With `Type` 1 it is in the tower, else in the adventure `Id`. */
    2148: SweepStateReply;
    /** The monsters `MIds` set out. In the tower `Type` tells how often they go the way. */
    2149: SweepStateReply;
    /** The monsters `MIds` are to go next time. */
    2151: SweepStateReply;
  }
}

declare module '../../../core/tables/rows' {
  interface Tables {
    SweepingData: SweepEventRow;
  }
}

export interface SweepStateReply extends Pick<FormationData, 'pets' | 'saveList'> {
  player?: PlayerRecord;
  /** What the team meets, in its order. */
  RecordItem: SweepEvent[];
  /** The end is 0 while nobody is out. */
  StartTimeStamp: number;
  EndTimeStamp: number;
  TimeStamp: number;
  /** The team is back, and has brought something. */
  IsGain: boolean;
  /** Where it is on its way; 0 for nowhere. */
  CurMopUpId: number;
  /** Seconds and stamina that one way takes. */
  CostTime: number;
  CostSp: number;
}

export interface SweepEvent {
  /** A row of `SweepingData`. */
  Id: number;
  /** In adventures: the points that the team has rolled before, and what it has found. */
  Grid?: number;
  GetGoods?: RewardEntry[];
}

export interface SweepEventRow {
  /** Seconds from the event before to this one. */
  time: number;
  desId: TextId;
  /** 2: the team finds sun, experience or diamonds. */
  type: number;
  /** What fills the places of the text. */
  value1?: number | string;
  value2?: number | string;
  value3?: number | string;
  value4?: number | string;
  value5?: number | string;
}

/** A line of the log, and how many seconds after the line before it shows. */
export type SweepLogEntry =
  | { state: 'start' | 'end'; time: 0 }
  | { state: 'walking'; time: number; index: number; Grid?: number }
  | { state: 'event'; time: number; event: SweepEvent };
