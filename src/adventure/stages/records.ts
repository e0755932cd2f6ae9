import type { CopyStageItem, FoughtPet, PlayerRecord, RewardEntry } from '../../core/records';
import type { CopyRow, StageRow, TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The stages of the chapter `SectionId`. */
    2261: ChapterReply;
    /** The older map, after the adventure `Id` was unlocked. */
    2167: CopyMapReply;
    /** Whom the player can send to the stage `Id`, and who waits there. */
    2262: FormationData;
    /** The monsters `MIds` go to the stage that was asked about last. */
    2263: BattleData & { BattleId: number };
    /** The star chest of the chapter `SectionId`. */
    2265: { GetGoods: RewardEntry[] };
    /** The stage `Id` is fought `Count` times without a battle. */
    2267: SweepReply;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    newStageCopyData: ChapterRow;
    newStageCopyZrData: EnemyTeamRow;
  }
}

/** A chapter of the stage map. */
export interface ChapterRow {
  /** 1 to 15, or 100 more for its elite side. */
  rowid: number;
  /** 0 normal, 1 elite. */
  Type: number;
  maxstar: number;
  /** The player level that it takes. */
  Lvlimit: number;
  Name: string;
  /** The name in every language, where the table has one. */
  NameId?: TextId;
  pic: string;
  /** JSON: what the star chest holds, a list of `ChestGoods`. */
  getgoods: string;
}

export interface ChestGoods {
  id: number;
  Count: number;
}

/** Who waits at a stage. They share their level and their stars. */
export interface EnemyTeamRow {
  zrId: number;
  /** JSON: a list whose first entry has the `id` of the monster; an empty place has an empty text. */
  m1: string;
  m2: string;
  m3: string;
  m4: string;
  m5: string;
  Level: number;
  Star: number;
  /** JSON: the totem skills that all of them have, or empty. */
  tutenids: string;
}

export interface ChapterReply {
  /** The stage to go on with. */
  CurMissionId: number;
  /** The stages that are open, the furthest last. */
  Items: { Id: number; StarCount: number; BattleCount: number }[];
  /** Ids of the stages that were won. */
  ClearList: number[];
}

export interface SweepReply {
  /** What each fight has brought; `Exp` is the player's. */
  Items: { Exp: number; getGoods: RewardEntry[] }[];
  player: PlayerRecord;
  IsLvUp: boolean;
  pets: FoughtPet[];
}

/** A chapter as the map shows it: its row, and how far the player has come. */
export interface CaptureEntry extends Omit<ChapterRow, 'getgoods'> {
  getgoods: ChestGoods[];
  /** The one to go on with. */
  isSel: boolean;
  StarCount: number;
  /** The star chest is full and waits. */
  IsRed: boolean;
  IsClear: boolean;
  isOpen: boolean;
  /** Its elite side can be entered. */
  isOpenJy: boolean;
}

/** A stage as the map shows it. */
export interface StageEntry extends StageRow {
  StarCount: number;
  /** Tries used today. */
  BattleCount: number;
  isClear: boolean;
  /** One of `StageState`. */
  State: number;
}

/** An adventure as the older map shows it: its row, and what the server tells of it. */
export interface CopyStageRecord {
  localData: CopyRow;
  netData: CopyStageItem;
  isClear: boolean;
}

export const StageState = { locked: 0, unlockable: 1, open: 2 } as const;

/** What the `Type` of a stage says. */
export const BOSS_STAGE = 2;
