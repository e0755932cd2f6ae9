import type { CopyMonsterEntry, PlayerRecord } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    /** The war map, and the same after the way back to the city. Without a player, nothing can be made of it. */
    2179: WarMapState;
    2208: WarMapState;
    /** The figure has gone a step. */
    2180: Spot;
    2181: GatherTeams;
    2182: GatherCandidates;
    2183: { TeamId: number };
    /** A team has set out to a mine, or back. */
    2184: { TeamId: number };
    2209: { TeamId: number };
    /** Teams have other names. */
    2185: null;
    /** Wild monsters, and how the fight with them has ended. */
    2186: WildMonsters;
    2187: SkirmishReply;
    /** With another player, a camp or the team in a mine. */
    2213: SkirmishReply;
    /** A chest is open. */
    2188: { GetGoods: RewardEntry[]; Player: PlayerRecord };
    2189: CrystalBuffOffer;
    2190: null;
    2191: GarrisonReply;
    2192: null;
    2193: MineReply;
    2194: StationBossInfo;
    /** The battle against the legion's boss. */
    2195: BattleData;
    2197: { TeamItems: TeamState[]; Player: PlayerRecord; RedItems?: RedItems };
    2206: { Items: PortalEntry[] };
    2211: { Items: PortalEntry[] };
    /** The player is on another legion's ground. */
    2207: null;
    2210: { Items: TeamBuffEntry[] };
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    StationBossRewardData: BossBracketRow;
  }
}

/** A tile as the requests and replies of the map name it: column and row. */
export interface Spot {
  X: number;
  Y: number;
}

export interface WarMapState extends Spot {
  Items: WarMapItem[];
  /** Percent. */
  UserHp: number;
  AbbName: string;
  NickName: string;
  Player: PlayerRecord;
}

/** What stands on a tile. */
export const Thing = {
  mine: 1,
  monster: 2,
  box: 3,
  camp: 4,
  boss: 5,
  portal: 6,
  player: 8,
} as const;

/** Whose it is. */
export const Side = { neutral: 0, own: 1, enemy: 2, allied: 3 } as const;

export interface WarMapItem extends Spot {
  /** See `Thing`. */
  Type: number;
  /** Of mines see `mineKinds`; boxes are 1 a crystal and 2 a chest; else a row of `StationMonsterData` or a monster. */
  TypeId: number;
  /** See `Side`. */
  State: number;
  Level: number;
  NickName: string;
  AbbName: string;
  HpPercent: number;
  /** How a player looks. */
  AdvenId: number;
  /** What a mine still holds, and how much of it a team digs in an hour. */
  Product: number;
  Speed: number;
}

export interface SkirmishReply extends Spot {
  /** 1 when the player has won. */
  Result: number;
}

export interface MinesItems {
  /** See `mineKinds`. */
  TypeId: number;
  Level: number;
  Product: number;
  /** An hour, and what others who work there add to it. */
  Speed: number;
  SpeedAdd: number;
  /** When the player's own team is done, 0 for none. */
  LeftTimeStamp: number;
  Items: Gatherer[];
}

export interface Gatherer {
  Name: string;
  Level: number;
  CE: number;
  AbbName: string;
  CurProduct: number;
  ProductLimit: number;
  HeadId: number;
  HeadPic: string;
}

export interface MineReply extends MinesItems {
  /** 1 when the player wants to send a team there. */
  Type: number;
}

export interface GatherTeams {
  /** The one that the player has asked for, or 0. */
  TeamId: number;
  Items: GatherTeam[];
  /** The mine that an idle team would go to. */
  MinesItems?: MinesItems | [];
}

export interface GatherTeam {
  TeamId: number;
  TeamName: string;
  /** 1 while it is out. */
  State: number;
  MonsterItems: GatherMonster[];
  MinesItems?: MinesItems | [];
  CurProduct: number;
  ProductLimit: number;
  /** How much it can carry, and percent on top. */
  TeamFuZhong: number;
  TeamFuZhongAdd: number;
}

export interface GatherMonster {
  Id: number;
  MonsterId: number;
  Star: number;
  Level: number;
  CE: number;
  CurHp: number;
  Hp: number;
}

export interface GatherCandidates {
  /** The team that the server has filled, or 0: then the player chooses among these monsters. */
  Result: number;
  Items: GatherCandidate[];
  /** What a unit of each resource weighs. */
  MinesTypeRatioItems: { Type: number; Ratio: number }[];
}

export interface GatherCandidate extends GatherMonster {
  /** How much it can carry. */
  FuZhong: number;
  /** Above 0 it is busy elsewhere. */
  State: number;
}

export interface TeamState {
  TeamId: number;
  /** The kind of mine that it works in, 0 for none. */
  TypeId: number;
  StartTimeStamp: number;
  LeftTimeStamp: number;
}

export interface WildMonsters {
  /** A row of `StationMonsterData`. */
  Id: number;
  CE: number;
  Items: { Star: number; MonsterId: number; Level: number }[];
  /** Items that they may leave. */
  ToolItems: number[];
}

/** Who stands on a tile: the garrison of a camp, or one player. */
export interface GarrisonReply {
  Num: number;
  CE: number;
  AbbName: string;
  GroupName: string;
  Items: GarrisonMember[];
}

export interface GarrisonMember {
  Name: string;
  Level: number;
  CE: number;
  AbbName: string;
  CurHp: number;
  Hp: number;
  HeadId: number;
  HeadPic: string;
  MonsterItems: Omit<GatherMonster, 'Id' | 'CE'>[];
}

export interface CrystalBuffOffer {
  /** Rows of `AllBuffData`. */
  Items: number[];
  /** The player's monsters that have fallen, and those that are hurt. */
  RebirthItems: CopyMonsterEntry[];
  RecoverItems: CopyMonsterEntry[];
}

export interface TeamBuffEntry {
  /** A row of `AllBuffData`. */
  TypeId: number;
  /** Percent. */
  AddValue: number;
}

export interface PortalEntry {
  GroupId: number;
  ImgId: number;
  AbbName: string;
  GroupName: string;
  LeaderName: string;
  CE: number;
}

export interface StationBossInfo {
  Hp: number;
  CurHp: number;
  /** When he goes. */
  LastTimeStamp: number;
  /** A monster. */
  BossId: number;
  /** The one who has hurt him most comes first. */
  Items: BossHurtEntry[];
}

export interface BossHurtEntry {
  NickName: string;
  Damage: number;
  /** 1 for the player himself. */
  Type: number;
}

/** What some ranks among those who have hurt the boss are worth. */
export interface BossBracketRow {
  startRank: number;
  /** 9999 for all that follow. */
  endRank: number;
  reward: string;
}
