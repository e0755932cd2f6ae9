import type { TextId } from '../core/tables/rows';

declare module '../core/records' {
  interface GameReplies {
    /** The step `BigId`, `SmallId` has ended. */
    2068: null;
    /** The player wants no tutorial. */
    2162: { CurBigStep: number; CurSmallStep: number } | null;
  }
}

declare module '../core/tables/rows' {
  interface Tables {
    /** The steps of the tutorial for new players. Ids without a gap follow each other. */
    NewUserGuidData: GuideStepRow;
    /** Those of special tutorials, which begin at the row that the player record names. */
    SpUserGuidData: GuideStepRow;
    UserGuidDialogData: GuideDialogLine;
  }
}

/** How a step is shown. All others are shown like a tap, but nothing can be touched. */
export const StepType = {
  /** Something is to be tapped: a ring lies around it, and it alone can be touched. */
  tap: 1,
  /** One line that somebody says. */
  talk: 2,
  dialog: 4,
  /** Nothing shows. */
  silent: 5,
  /** A dialog that asks in the end whether to go on with the tutorial. */
  question: 6,
} as const;

/** A step of a tutorial. Names that `guideData` does not hold are expressions; see `GuideExpr`. */
export interface GuideStepRow {
  id: number;
  /** The progress that the server keeps; 0 leaves it as it is. */
  big: number;
  small: number;
  /** One of `StepType`. */
  type: number;
  /** The scene in which it shows; "" for any. */
  startScene: string;
  /** The scene in which it can end. */
  endScene: string;
  /** What the player is shown: a target or an expression; "" for the whole screen. */
  guideNode: string;
  /** What ends it: a condition or an expression; "" for nothing. Talks and dialogs end by themselves. */
  endcon: string;
  /** A show of its own, or "". */
  specialop: string;
  /** JSON: ids of the lines that are said, or "". */
  dialogs: string;
  des?: string;
  /** The part that can be touched, where it is not what is shown. */
  maskWidth?: number;
  maskHeight?: number;
  maskOffsetX?: number;
  maskOffsetY?: number;
  /** With 1 or 2 the server is told of its end. */
  savetype: number;
}

export interface GuideDialogLine {
  /** 0 is the player; see `speakers`. */
  role: number;
  /** The animation that the speaker plays for it. */
  action: string;
  DialogId: TextId;
  /** Picture under "talkBg/", or "". */
  talkBg: string;
}
