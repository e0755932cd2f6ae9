import type { TextId } from '../../../core/tables/rows';

declare module '../../../core/tables/rows' {
  interface Tables {
    BingTuanMissionData: LegionTaskRow;
    GroupActiveBoxData: LegionChestRow;
  }
}

/** What the members of a legion do together in a day. */
export interface LegionTaskRow {
  nameid: TextId;
  /** The activity and the experience that the legion gains each time. */
  active: number;
  btexp: number;
  /** How often it can be done. */
  tot: number;
}

/** A chest that the legion's activity opens for each of its members. */
export interface LegionChestRow {
  /** Its last digit tells which one it is, from 1. */
  rowid: number;
  /** The activity that opens it. */
  active: number;
  /** JSON: `GoodsText`. */
  jl: string;
}
