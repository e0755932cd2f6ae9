import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The unit `Id` has risen by a level. */
    2142: RelicState;
    /** The relic `Id` has broken through to its next level. */
    2143: RelicState;
    /** What the next level of a unit or of a relic costs. */
    2249: RelicCost[];
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    shengwuData: RelicRow;
    /** Keyed by unit id: each level of a unit has one of its own. */
    shengwuUnitData: RelicUnitRow;
    shengwuSkillData: RelicSkillRow;
    shengwuBuffData: { buffNameId: TextId };
  }
}

/** How far the player has come with the sacred relics. */
export interface RelicState {
  /** The unlocked ones, from 1 to 12, with the ids of their active units. */
  Items: { Id: number; Level: number; UnitItems: number[] }[];
  /** Units that can be activated now, units that can rise, and relics that can break through. */
  RedItems: number[];
  LvUpItems: number[];
  HolyLvUpItems: number[];
}

export interface RelicCost {
  /** An item id. */
  Id: number;
  /** How many the player has, and how many it takes. */
  CurCount: number;
  NeedCount: number;
}

/** A relic at one of its levels, from 0 on. */
export interface RelicRow {
  id: number;
  type: number;
  level: number;
  nameId: TextId;
  desId: TextId;
  skillId: number;
  CE: number;
  /** From 1 to 4. */
  pro: number;
}

export interface RelicUnitRow {
  id: number;
  shengwuIndex: number;
  /** Its place on the relic, from 1 on. */
  pos: number;
  level: number;
  /** JSON: `RelicAttr`. */
  extraAttr: string;
  nameId: TextId;
  CE: number;
  itemId: number;
}

export interface RelicSkillRow {
  effectNameId: TextId;
  effectDesId: TextId;
}

/** An attribute that a unit raises. */
export interface RelicAttr {
  /** Row of `shengwuBuffData`. */
  id: number;
  /** In hundredths with `Age`, else in tenths of a percent. */
  Count: number;
  Age: number;
}
