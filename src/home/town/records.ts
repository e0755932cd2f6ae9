import type { PlayerRecord, RivalRecord } from '../../core/records';
import type { TextId } from '../../core/tables/rows';

declare module '../../core/records' {
  interface GameReplies {
    /** The construction is finished, or with `TypeId` a building has risen at once: then `IsShow` is 0. */
    2009: BuildingInfo & { IsShow: number };
    /** The conqueror's team, to take revenge on. */
    2021: FormationData;
    /** The own defence: `Type` 2 is the prison's garrison. */
    2022: FormationData;
    2023: null;
    2025: BattleData;
    /** The ransom is paid. */
    2031: null;
    2034: ConquerorRecord;
    2091: { FlowerPlayItems: RosesRecord[] };
    /** The stamina of the monthly card. */
    2094: { Player: PlayerRecord; GetSp: number };
    2223: ProductionReply;
    2246: null;
    /** The player has seen that the building `CityId` is unlocked. */
    2259: null;
    /** What a purchase has brought. */
    2258: RewardEntry[];
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    MainCityData: BuildingRow;
    ShopData: ShopRow;
  }
}

/** Building types. The nodes of the town are named by them. */
export const Building = {
  mainCity: 1,
  altar: 2,
  camp: 4,
  prison: 7,
  shop: 8,
  arena: 10,
  radar: 11,
  sunflower: 12,
  lumberYard: 13,
  quarry: 14,
  researchCentre: 15,
  tower: 16,
  relics: 18,
  timeDoor: 19,
} as const;

/** Countdowns of constructions are so many seconds longer: when they end, the server has finished. */
export const MARGIN = 1;

/** No building grows beyond this level. */
export const topBuildingLevel = 30;

export interface ConquerorRecord extends RivalRecord {
  /** The player has taken revenge today. */
  IsRevenge: boolean;
  /** The ransom asked; 0 when none is set. */
  RansomToolId: number;
  Ransom: number;
}

/** What was collected from a building: its own production and the bonus on top. */
export interface ProductionReply {
  Player: PlayerRecord;
  TypeId: number;
  CurProduct: number;
  AddProduct: number;
}

/** A level of a building. Prices and time are those of the way to the next level. */
export interface BuildingRow {
  /** The building, the era of the town and the level. */
  typeid: number;
  timeid: number;
  level: number;
  NameId: TextId;
  dissId: TextId;
  /** Name and description as plain text. */
  name: string;
  diss: string;
  /** Player level that this building level needs. */
  playlevel: number;
  /** Player level that unlocks the building. */
  xzLevel: number;
  sun: number;
  CostWood: number;
  CostStone: number;
  /** Seconds. */
  time: number;
  /** Combat power. */
  CE: number;

  // What the level brings; 0 where the building has no such thing.
  /** Places: on the altar, in the camp, in the prison. */
  maxitem: number;
  /** What the store holds, and what comes into it in an hour. */
  store: number;
  speed: number;
  /** Main city: how often the legion can help with a construction, and its last seconds that are free. */
  HelpCount: number;
  FreeTime: number;
  /** Prison: chance of a capture in per mille, seconds of a captive's labour. */
  CatchGL: number;
  WorkTime: number;
  /** Research centre: how much faster researches go, in per mille. */
  SpeedAdd: number;
}

/** Goods of the shops. */
export interface ShopRow {
  NameId: TextId;
  /** JSON: `GoodsText`, what a purchase brings. */
  content: string;
  /** How often a day it can be had. */
  buycount: number;
}
