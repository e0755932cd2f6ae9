import type { PlayerRecord } from '../../../core/records';
import type { TextId } from '../../../core/tables/rows';

declare module '../../../core/records' {
  interface GameReplies {
    2049: FlowerShopReply;
    2070: FlowerShopReply;
    2147: FriendChange;
  }
}

declare module '../../../core/tables/rows' {
  interface Tables {
    yuihui: OldDateRow;
  }
}

export interface FlowerShopReply {
  Items: FlowerGoods[];
  /** Only where something was bought. */
  Player?: PlayerRecord;
}

/** Flowers that can be sent to a friend. */
export interface FlowerGoods {
  /** 4001 to 4999, a row of `ShopData`. */
  GoodsId: number;
  /** Diamonds; 0 is free. */
  Price: number;
  /** How often the player has sent them. */
  BuyCount: number;
}

/** What friends did on the dates of old. */
export interface OldDateRow {
  Id: number;
  /** The intimacy that it takes. */
  close: number;
  /** Its name, where there is no text of it in the player's language. */
  cont: string;
  DesId: TextId;
  /** Minutes. */
  tim: number;
}
