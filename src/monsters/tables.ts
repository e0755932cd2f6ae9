import type { TextId, TotemStat } from '../core/tables/rows';

declare module '../core/tables/rows' {
  interface Tables {
    /** Monsters with all their stars, at their last level. */
    MonsterMAXData: GrownMonsterRow;
    /** Totems at their last level. */
    TotemMAXData: GrownTotemRow;
    TutenSkillData: SetBonusRow;
    /** Keyed by totem set, from 1 on. */
    totemSuggestData: TotemSetRow;
    /** Keyed by 100 × quality + level. The last row of all has the last level of every totem. */
    TotemStrengtheningData: StrengtheningRow;
    monsterJinHuaData: DnaRow;
  }
}

export interface GrownMonsterRow {
  Id: number;
  CE: number;
  hp: number;
  fattack: number;
  mattack: number;
  fdef: number;
  mdef: number;
}

/** What a kind of totem raises, and by how much. */
export type GrownTotemRow = { Id: number } & { [Stat in TotemStat]?: number };

/** What a monster gains that wears several totems of one set. */
export interface SetBonusRow {
  Id: number;
  /** The set, and how many of it must be worn: 2, 4 or 6. */
  type: number;
  count: number;
  DesId: TextId;
  /** Resource path of its icon. */
  pic: string;

  /** In battle: the chance and the share of health that set it off, and how much it changes; all in percent. */
  pro: number;
  trivalue: number;
  addvalue: number;
  /** JSON: `BuffConfig` for the own side and for the enemy, or empty. */
  buffaddvalue: string;
  buffsubvalue: string;
  /** Its effect on the wearer, and on whom it concerns besides, with their heights; may be empty. */
  bonename: string;
  effectheight: number;
  bonename2: string;
  effectheight2: number;
}

export interface TotemSetRow {
  TotemNameId: TextId;
  DesId: TextId;
  /** The name as plain text. */
  title: string;
}

/** A level of the totems of one quality. */
export interface StrengtheningRow {
  start: number;
  level: number;
  /** The experience that leads to the next level. */
  qhjy: number;
  /** What such a totem is worth to the one that eats it, beside its own experience, and the sun that it costs. */
  wyjy: number;
  sun: number;
}

/** A kind of node on the monsters' paths of evolution. */
export interface DnaRow {
  /** The kind, as `DnaNode.EvolveId` names it. */
  jinId2: number;
  NameId: TextId;
  /** What it raises, and a JSON list of `DnaValue` from level 0 on. */
  desValue1Id: TextId;
  desValue1: string;
  /** JSON lists of `DnaCost` from level 0 on: what a small node costs, and what a big one must eat. */
  needexpList: string;
  needexpList2: string;
  /** Whom a big one eats: 1 attackers, 2 defenders, 3 supporters. */
  needtype: number;
}

export interface DnaValue {
  Lv: number;
  Value: number;
  /** 2 marks a percentage; anything else is in hundredths. */
  Type: number;
}

export interface DnaCost {
  Cost: number;
}
