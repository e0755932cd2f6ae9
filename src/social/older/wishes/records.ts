import type { FragmentRequest } from '../../../ui/cells/pSplinter';

declare module '../../../core/records' {
  interface GameReplies {
    /** What friends wish for. */
    2088: WishesReply;
    /** The player has given a friend what he wished for. */
    2089: WishesReply;
  }
}

export interface WishesReply {
  FriendWishItem: WishRecord[];
  /** Not 0: the player has made his wish of today. */
  WishGiveCount: number;
}

export interface WishRecord {
  /** Who wishes. */
  Id: number;
  Name: string;
  HeadId: number;
  HeadPic: string;
  /** Intimacy. */
  Close: number;
  /** Only the first one counts. */
  WishItem: Wish[];
}

interface Wish {
  Id: number;
  /** An item: the fragments of a monster. */
  DebrisId: number;
  /** How many of them the player has. */
  OwnerNum: number;
  /** The player has given some of these lately. */
  IsGive: boolean;
  /** The player has some, and has given some for this wish. */
  IsHave: boolean;
  CurGive: boolean;
  CurNum: number;
  NeedNum: number;
}

/** Fragments that the player can wish for. */
export interface WishFragment extends FragmentRequest {
  /** 1: the pick of the week. */
  IsWishWeek: number;
}
