import type { GoodsEntry, PlayerRecord } from '../core/records';

declare module '../core/records' {
  interface GameReplies {
    /** The goods of the shop `Type`. */
    2231: ShopListReply;
    /** Those of the mystery shop, which stands on the adventure board. */
    2073: ShopListReply;
    /** New goods for the shop `Type`. */
    2233: ShopListReply;
    /** Buys `Count` times the offer `GoodsId`. */
    2232: ShopListReply;
    /** How many of the item `ToolId` the player has, and how many monsters there is room for; -1 any number. */
    2234: { Num: number; MonsterBagLeft: number };
  }
}

/** What a price is paid with. */
export const Currency = {
  realMoney: 1,
  diamonds: 2,
  sun: 3,
  stone: 4,
  wood: 5,
  friendship: 6,
  allianceCoins: 7,
  bladeCoins: 8,
  coupons: 10,
} as const;

/** The server's numbers of shops that differ from the others. */
export const Shop = { coupons: 0, mall: 1, alliance: 4, mystery: 7 } as const;

export interface ShopListReply {
  Items: ShopGoods[];
  /** What new goods cost: a currency, or 0 where there are none to be had, and the amount. */
  CostType: number;
  Cost: number;
  /** How often they are free. */
  FreeCount: number;
  /** Server time at which new goods come by themselves, or 0. */
  NextFlashTimeStamp: number;
  Player?: PlayerRecord;
  /** What was bought. */
  getGoods: GoodsEntry[];
}

export interface ShopGoods {
  /** The offer; in the coupon shop also the store's product and the item shown. */
  GoodsId: number;
  /** The item. */
  Id: number;
  /** How many of it one purchase brings. */
  Count: number;
  Price: number;
  /** One of `Currency`. */
  Currency: number;
  /** What is charged of the full price, in percent. */
  Rate: number;
  /** Coupon shop: what comes on top, in percent. */
  MoneyOther: number;
  /** Purchases allowed, -1 for any number, and those made. */
  BuyLimit: number;
  BuyCount: number;
  /** 1 no limit is shown, 2 it is for a day, else for a week. */
  ResetType: number;
}
