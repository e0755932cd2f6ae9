import type { GoodsEntry, PlayerRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    2257: HatcheryReply;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    /** What can hatch from plain eggs, by the day of the week. */
    newChouKaData: { id: number; week: number; getgoods: string };
    /** What can hatch from the eggs of the kinds 2 and 3. */
    ChouKaWeightData: { getgoods: string };
  }
}

/** The tables hold the JSON of a list of these. */
export interface PoolEntry {
  /** An item; it can be a monster. */
  Id: number;
  /** How often it comes, compared with the others. */
  Weight: number;
}

/** What batteries cost, and for kind 3 within how many eggs a monster of each rarity is certain. */
export interface HatcheryReply {
  /** `Id` is the battery, `Price` in diamonds. */
  Items: { Id: number; Price: number }[];
  SRLeftCount: number;
  SSRLeftCount: number;
}

/** What has hatched. */
export interface EggReply {
  Player: PlayerRecord;
  getGoods: GoodsEntry[];
}

/** The eggs of each kind ask for a battery of their own. */
export const batteries = {
  1: { itemId: 10006, field: 'Libattery' },
  2: { itemId: 10007, field: 'Hebattery' },
  3: { itemId: 10025, field: 'HightBattery' },
} as const;

export type EggKind = keyof typeof batteries;
