import type { GoodsEntry, TotemRecord } from '../../core/records';
import type { GoodsReply } from '../records';

declare module '../../core/records' {
  interface GameReplies {
    2169: BagContent;
    /** An item was used. `ToolId` names one that has done something else than to hold goods; `IsFlash` asks for a new list. */
    2236: { Player?: PlayerRecord; IsFlash: boolean; ToolId: number } & GoodsReply;
  }
}

/** The tabs of the bag. All but the first show things of one type, and have its number. */
export const Tab = { all: 0, tools: 1, materials: 2, totems: 3, resources: 4 } as const;

interface Marks {
  /** The player has not looked at it yet. */
  IsNew: boolean;
  /** It is the one that he looks at. */
  bagSelect: boolean;
}

export interface BagGoods extends GoodsEntry, Marks {
  Type: number;
}

/** A totem with its kind as its id, as cells want it. */
export interface BagTotem extends TotemRecord, Marks {
  Type: typeof Tab.totems;
  /** Its own id. */
  _Id: number;
}

/** Something in the bag. */
export type BagEntry = BagGoods | BagTotem;

export function isTotem(entry: BagEntry): entry is BagTotem {
  return '_Id' in entry;
}

/** Tells an entry from the others of its type. */
export function keyOf(entry: BagEntry): number {
  return isTotem(entry) ? entry._Id : entry.Id;
}
