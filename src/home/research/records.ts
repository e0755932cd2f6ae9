import type { PlayerRecord } from '../../core/records';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The overview of the research centre. */
    2215: { Player: PlayerRecord; Items: TechOverviewItem[] };
    /** The branch `Type`. */
    2216: TechBranchReply;
    /** A research has begun. */
    2217: null;
    /** A research is finished. */
    2218: null;
    2229: TechPriceReply;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    NeiChengTecData: TechRow;
  }
}

/** The branches of research. */
export const Branch = { development: 1, monsters: 2, conquest: 3 } as const;

export interface TechOverviewItem {
  /** The branch. */
  Type: number;
  /** 0 locked, 1 open, 2 busy. */
  State: number;
}

export interface TechBranchReply {
  Player: PlayerRecord;
  /** The branch. */
  Type: number;
  /** Level of the research centre. */
  Level: number;
  /** What is being researched in this branch. */
  CurTec?: TechRecord;
  Items: TechRecord[];
}

/** A tech and how far the player has researched it. */
export interface TechRecord {
  /** Its number within the branch `Type`. */
  TypeId: number;
  Type: number;
  /** 0 is not researched. */
  Level: number;
  /** Server time at which its research ends, 0 when none is under way. */
  LeftTimeStamp: number;
}

export interface TechPriceReply {
  /** Diamonds to have the next level at once, or to finish the running research; 0 is free. */
  CostMoney: number;
  /** Seconds that the research takes. */
  BuildTime: number;
}

/** A level of a tech. What it costs and needs is for the way to the next level. */
export interface TechRow {
  /** 100 × the tech's own number + a number of the level. */
  rowid: number;
  /** The branch, and the tech's number within it. */
  bigtype: number;
  index: number;
  /** 0 is not researched. */
  level: number;
  lvlimit: number;
  /** Its tier in the tree. */
  layer: number;
  /**
   * JSON: row ids. At level 0 the techs that unlock this one; at any level, the level of the first of them is what
   * all of them must have.
   */
  tecguide: string;
  /** Level of the research centre. */
  teclv: number;
  costwood: number;
  coststone: number;
  costcoin: number;
  /** Seconds. */
  needtime: number;
  /** The effect in tenths of a percent, or for the kind 26 in thousandths. */
  value: number;
  smalltype: number;
  /** Combat power. */
  addce: number;
  /** Picture under "techSkill/". */
  path: string;
  /** Name and effect as plain text. */
  tecname: string;
  tecdes: string;
  /** The same in all languages; a table may lack that of the effect. */
  nameId: TextId;
  desId?: TextId;
}
