import type { GoodsEntry } from '../../core/records';

import type { ActEntry, ActListReply } from '../records';

declare module '../../core/records' {
  interface GameReplies {
    /** Spins the wheel `Id`. */
    2268: SpinReply;
    /** Turns the fate cards over. */
    2269: null;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    DishcfgData: WheelRow;
    mingYunData: FateRow;
    chiJiActData: StaminaRow;
  }
}

/** An event with what its reply tells of the player. */
export type EventEntry = ActEntry & Pick<ActListReply, 'TowerCardState' | 'ChickActSp'>;

export interface SpinReply {
  /** The wheel. */
  ActId: number;
  /** The place at which it stops, from 1 to 12. */
  Id: number;
  GetGoods: GoodsEntry[];
}

export interface WheelRow {
  /** Stamina that a spin takes. */
  NeedSp: number;
  /** The wheel. */
  Type: number;
  /** The group of its prizes in `actKData`. */
  Type2: number;
}

/** A task behind a fate card. */
export interface FateRow {
  /** The number of a text, with "{0}" for the progress. */
  des: string;
  Count: number;
  /** Row of `MissonBassData`, which says where it is done. */
  TaskId: number;
  /** JSON: a list of goods. */
  getgoods: string;
}

/** What players get for their own stamina. */
export interface StaminaRow {
  needSp: number;
  /** JSON: a list of goods. */
  getGoods: string;
}
