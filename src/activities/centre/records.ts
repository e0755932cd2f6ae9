import type { TextId } from '../../core/tables/rows';

declare module '../../core/tables/rows' {
  interface Tables {
    actxeczData: SmallPackRow;
    actxdlbData: LimitedPackRow;
  }
}

/** A pack for a little money. */
export interface SmallPackRow {
  rowid: number;
  nameid: TextId;
  /** How often it can be bought. */
  limit: number;
  /** In yuan. */
  price: number;
  /** JSON: `GoodsText`. */
  reward: string;
}

export interface LimitedPackRow {
  rowid: number;
  nameid: TextId;
}
