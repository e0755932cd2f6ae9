import type { GoodsEntry } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    /** The building `Id` is being raised. A server may tell how the town is then. */
    2005: BuildingInfo | null;
    /** How long the running work still takes, and what shortens it. */
    2225: SpeedUpInfo;
    /** The same after tools were used. */
    2226: SpeedUpInfo;
    /** The same after a tool was bought and used. */
    2227: SpeedUpInfo;
    2228: UpgradeQuote;
  }
}

/** What the next level of a building asks for. */
export interface UpgradeQuote {
  /** Diamonds to have it at once; 0 is free. */
  CostMoney: number;
  /** Seconds that the construction takes. */
  BuildTime: number;
}

/** A construction or a research under way. */
export interface SpeedUpInfo {
  /** 0 a construction, 1 to 3 a research of that branch. */
  Type: number;
  /** Diamonds to finish now; 0 is free. */
  CostMoney: number;
  /** Seconds that the work takes in all. */
  BuildTime: number;
  BuildEndTimeStamp: number;
  /** From this server time on it can be finished free, which is `FreeTime` seconds before its end. */
  LeftFreeTimeStamp: number;
  FreeTime: number;
  /** The tools that a single tap uses. */
  CostToolItem: GoodsEntry[];
  /** The tools that the player owns, and what others cost in diamonds. */
  Items: GoodsEntry[];
  SpeedPriceItem: { Id: number; Price: number }[];
}
