import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The player's statistics. */
    2030: StatisticsEntry[];
    /** Who the player `Id` is. */
    2076: { Items: RivalRecord[] };
    2244: { VipLv: number; VipExp: number; Exp: number };
    /** The kinds of monsters that the player has, and how many of each. */
    2266: { MonsterId: number; Count: number }[];
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    homeBtnData: MenuButtonRow;
    InformationData: StatisticsRow;
  }
}

export interface StatisticsEntry {
  /** Row of `InformationData`. */
  Id: number;
  Count: number;
}

/** A button of the main menu. */
export interface MenuButtonRow {
  rowid: number;
  /** Its place among the others. */
  position: number;
  /** The player level from which it is there. */
  showlev: number;
  /** 2 hides it on the war map, 3 in the home. */
  visibleState: number;
  /** Where it stands: 1 the drawer, 2 and 3 on the right, 4 the bottom bar, 5 on the left, 6 places of their own. */
  kinds: number;
  /** What it opens. */
  gotoScene: number;
  DesId: TextId;
  /** Picture under "ui_SeneBtn/". */
  pic: string;
}

export interface StatisticsRow {
  rowid: number;
  /** Its group, 1 to 5. */
  nType: number;
  nameId: TextId;
  /** 1 a count, anything else a percentage. */
  numType: number;
}
