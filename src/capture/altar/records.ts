import type { PlayerRecord } from '../../core/records';

/** An altar, the player's own or a friend's. */
export interface AltarReply {
  /** Who prays there. */
  AltarSeatItem: AltarSeatItem[];
  /** Seats that have toppled. */
  NRSeatItem: { SeatId: number }[];
  /** All seats on which nobody prays, those that have toppled too. */
  LeftSeat: { SeatId: number }[];
  /** 0: it is a friend's. */
  AltarType: number;
  AltarFriendItems: AltarFriendRecord[];
  /** The offering in place, if there is one, and the seconds that it still works. */
  SQItem: { SQId: number; LeftTime: number }[];
  /** Whose it is. */
  Player?: AltarOwner;
}

export type AltarOwner = Pick<PlayerRecord, 'UserId' | 'Level' | 'HeadId' | 'HeadPic'> & {
  NickName?: string;
  Name?: string;
};

/** A monster at prayer. */
export interface AltarSeatItem {
  /** From 1. */
  SeatId: number;
  /** The monster. */
  Id: number;
  MonsterId: number;
  Level: number;
  /** Its owner: a seat without a name is free. */
  FriendId: number;
  Name: string;
  HeadId: number;
  HeadPic: string;
  AdvenId: number;
  /** Sun that it has made. */
  Produce: number;
  /** How often it was fed, up to 2, and by whom. */
  EatCount: number;
  EatList: number[];
  /** It can be fed. */
  IsEat: boolean;
}

export interface AltarFriendRecord {
  Id: number;
  Name: string;
  Level: number;
  HeadId: number;
  HeadPic: string;
  /** The offering (an item) on his altar, or 0. */
  IsSQ: number;
  /** 0: no seat is free. */
  IsSeat: number;
  /** A monster of the player prays there. */
  IsSelfSeat: boolean;
  /** It is his altar that shows; the client keeps that here. */
  isSelect?: boolean;
}

/** A monster that can pray, and where it does. */
export interface AltarMonsterRecord {
  Id: number;
  MonsterId: number;
  Star: number;
  Level: number;
  /** Hours that a prayer takes, and what it makes. */
  PutTime: number;
  Procuce: number;
  /** Where it prays: at most one entry. */
  AltarOccupy?: AltarOccupancy[];
}

export interface AltarOccupancy {
  /** Whose altar it is. */
  UserId: number;
  Name: string;
  EatCount: number;
  Produce: number;
  /** How long it has prayed, in seconds. */
  Time: number;
}

/** An offering that the player has. */
export interface OfferingRecord {
  Id: number;
  /** The item. */
  SQId: number;
  /** It is in place. */
  IsState: boolean;
}
