import type { PlayerRecord, RewardEntry } from '../core/records';
import type { GoodsText, TextId } from '../core/tables/rows';

declare module '../core/records' {
  interface GameReplies {
    /** The player's tasks, of all classes. */
    2050: TaskListReply;
    /** The reward of the task `Id` was taken. */
    2051: TaskRewardReply;
    2096: ChapterState;
    /** The chest `Id` of the day was opened. Some servers answer with its goods alone. */
    2248: RewardEntry[] | ChestReply;
  }
}

declare module '../core/tables/rows' {
  interface Tables {
    ChengjiuMissionData: AchievementRow;
    MeiRiMissionData: DailyMissionRow;
    JuqingMissionData: StoryTaskRow;
    /** Keyed by the `typeid` of tasks. */
    MissonBassData: TaskKindRow;
    taskHybxData: ChestRow;
  }
}

export const TaskClass = { achievement: 1, daily: 2, story: 3 } as const;

/** What the button of a task's row can do; the states are numbered like the row's nodes for them. */
export const TaskStatus = { claimed: 1, running: 2, claimable: 3 } as const;

/** The `typeid` of the rows that stand for whole chapters. */
export const CHAPTER = 999;

/** Of a chapter of the story. */
export const ChapterStage = { locked: 0, running: 1, done: 2 } as const;

/** What all tasks have. */
export interface TaskRow {
  nameid: TextId;
  desid: TextId;
  /** The progress that completes it. */
  tot: number;
  /** JSON: `GoodsText`, the reward. */
  jl: string;
  typeid: number;
}

export interface AchievementRow extends TaskRow {
  Id: number;
  /** The next stage of its chain, or 0. */
  nextid: number;
}

export interface DailyMissionRow extends TaskRow {
  /** The lowest player level at which it is listed. */
  openlev: number;
  /** Activity points that it gives. */
  active: number;
}

/** A task of the story, or with the `typeid` `CHAPTER` the entry of one. */
export interface StoryTaskRow extends TaskRow {
  /** The chapter. */
  capid: number;
  /** The player level at which the chapter opens; only its entry has one. */
  openlv: number;
}

/** A kind of task, also of those that a single stage sets. */
export interface TaskKindRow {
  /** Its name; {0} stands for the target. */
  nameid: TextId;
  /** The row of `SkipData` that leads to where it is done, or 0. */
  gotoid: number;
}

/** A chest that the activity of a day opens. */
export interface ChestRow {
  rowid: number;
  /** The activity points that it takes. */
  hyd: number;
  /** The path of its picture; an empty one stands for the usual chest. */
  bxspname: string;
  /** JSON: `GoodsText`, what it holds. */
  items: string;
}

/** How far the player has come with a task. */
export interface TaskEntry {
  TaskId: number;
  /** One of `TaskClass`. */
  TaskClass: number;
  Progress: number;
  IsReward: boolean;
}

/** An entry with all that its row shows. */
export interface ShownTask extends TaskEntry {
  Id: number;
  title: string;
  content: string;
  tot: number;
  jl: GoodsText[];
  /** One of `TaskStatus`. */
  TS: number;
}

export interface TaskListReply {
  Items: TaskEntry[];
  /** The day's activity points, and the chests claimed for them. */
  Active: number;
  ActiveItems: number[];
}

/** The list, and what a claim has brought. */
export interface TaskRewardReply extends TaskListReply, ChestReply {}

export interface ChestReply {
  getGoods: RewardEntry[];
  IsLvUp: boolean;
  Player: PlayerRecord;
}

/** The chapter of the story that the player is in. */
export interface ChapterState {
  /** Key of its row; -1 when there is no chapter to show. */
  Section: number;
  /** One of `ChapterStage`. */
  State: number;
  /** How many of its tasks are done, and how many there are. */
  Process: number;
  ProcessValue: number;
  /** A reward can be taken. */
  RewardRed: boolean;
}
