import type { CopyBoardState, PlayerRecord, RewardEntry, TaskProgress } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    /** Rolls the dice. `Id` asks for a face, which costs a universal die. */
    2012: { Rand: number | number[]; player: PlayerRecord };
    2013: TileReply;
    2014: TileReply;
    2015: TileReply & { CurPos: number };
    2016: TileReply;
    /** A tile that was triggered before. */
    2017: TileReply;
    /** Begins the battle of the tile `Id` with the monsters `MIds`. */
    2018: BattleData;
    /** Ends the adventure of the boss tile, once that is won. */
    2032: ClearReply;
    2044: TileReply;
    2055: TileReply & { friend: RivalRecord[] };
    /** Makes a friend of whoever was met. */
    2056: TileReply;
    /** The fight of a battle tile. */
    2066: FormationData;
    2092: TileReply;
    2093: TileReply;
    /** Buys a universal die. */
    2098: { player: PlayerRecord };
    /** Begins the board anew. */
    2100: CopyBoardState;
    2120: TileReply & { Items: CampGuest[] };
    2122: null;
    2125: TileReply;
    2134: TileReply;
    2144: TileReply;
    2164: TileReply;
    2165: TileReply;
  }
}

/** Whatever a tile changes of the board, and what it gives. */
export interface TileReply extends Partial<Omit<CopyBoardState, 'Items' | 'CurPos'>> {
  /** The changes can also stand in here. */
  gridData?: Partial<Omit<CopyBoardState, 'Items' | 'CurPos'>>;
  /** Fills the text of the tile. An id in square brackets names a currency. */
  UserGet?: string[];
  GetGoods?: RewardEntry[];
}

/** A friend who can be invited to the camp. */
export interface CampGuest {
  UserId: number;
  Name: string;
  Level: number;
  CE: number;
  VipLv: number;
  HeadId: number;
  HeadPic: string;
}

/** The end of an adventure. */
export interface ClearReply {
  Player: PlayerRecord;
  IsLvUp: boolean;
  /** Experience that it gave. */
  Exp: number;
  CurMopUpId: number;
  CurMapTask: TaskProgress[];
}
