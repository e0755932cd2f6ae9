import type { BattleResultReply, RivalRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    /** Sets the captive `UserId` free, or all. */
    2027: null;
    2029: PrisonReply;
    /** What captives have to pay for their freedom. */
    2221: PrisonReply;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    AllBuffData: BuffRow;
  }
}

/** Somebody who was caught: a row of the prison. */
export interface Captive {
  UserId: number;
  Name: string;
  /** Short name of the legion, may be empty. */
  AbbName: string;
  HeadId: number;
  HeadPic: string;
  /** 0 detained, anything else at work. */
  State: number;
  /** The captivity began and ends at these server times. */
  StartTimeStamp: number;
  LeftTime: number;
  /** The ransom asked; 0 when none is set. */
  RansomToolId: number;
  Ransom: number;
  /** The type of the building in which he works, or 0. */
  CityId: number;
}

export interface CaptureReply extends BattleResultReply {
  /** Captives held, and tries left today. */
  CurPrison: number;
  LeftCount: number;
  /** Who was caught. */
  SlaveId: number;
}

export interface PrisonReply {
  SlaveItems: Captive[];
  /** How many can be detained, and how many can work. */
  SlaveNumLimit: number;
  WorkLimit: number;
}

export interface RadarReply {
  /** The players found. */
  Items: RivalRecord[];
  /** Captives held. */
  CurPrison: number;
  /** Tries left today, and those of a day. */
  LeftCount: number;
  MaxCount: number;
}

/** So many captives are to pay a ransom, in `RansomList` of 2221. */
export interface RansomEntry {
  /** 1 wood, 2 sun, 3 stone. */
  TypeId: number;
  /** 0 low, 1 middle, 2 high. */
  Index: number;
  Num: number;
}

/** Missing fields leave the prison as it is known. */
export interface LaborReply extends Partial<PrisonReply> {
  CityItems?: LaborBuildingRecord[];
}

/** A building in which captives can work. */
export interface LaborBuildingRecord {
  /** Its type. */
  CityId: number;
  /** What is done there, and the effects (JSON: ids of `AllBuffData`) that each further worker adds. */
  Cfg: { workdes: string; slot1: string };
  /** Who works there, and the effects that it has now. */
  Items?: {
    SlaveWorkItem: Worker[];
    BuffAddItem: number[];
  };
}

export type Worker = Pick<Captive, 'UserId' | 'HeadId' | 'HeadPic'>;

/** An effect, as tables number them. */
export interface BuffRow {
  rowid: number;
  /** What it raises, and by how much in per mille. */
  typeid: number;
  value: number;
}
