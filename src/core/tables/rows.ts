/**
 * The rows of the game's data tables, with the tables' own field names. A table is a file of the folder
 * `jsonconfig`, named like the table. Fields said to hold JSON hold the text of it; the types of such lists
 * stand beside the rows that carry them. A table that only one screen reads is declared beside it.
 */
export interface Tables {
  ConstantData: ConstantRow;
  globalData: TextRow;

  MonsterData: MonsterRow;
  /** Monsters of stages only: after loading they stand in `MonsterData` like all others. */
  MonsterDataForCopy: MonsterRow;
  MonsterUpgradeData: MonsterUpgradeRow;
  MonsterGrowData: MonsterGrowRow;
  MonsterEatData: MonsterEatRow;
  monsterNewSkillData: SkillRow;
  TotemData: TotemRow;

  PropsItemsData: ItemRow;
  BuyMoneyData: ItemRow;

  PlayerLevData: PlayerLevelRow;
  playerModelData: PlayerModelRow;
  BulidPlayerData: AdventurerRow;
  MainOpenData: FeatureRow;
  SkipData: JumpRow;
  GroupPowerData: LegionRightRow;

  CopyDetailsData: CopyRow;
  CopyGridData: TileRow;
  GridInfoData: TileKindRow;
  newStageCopyDetailData: StageRow;
}

export type TableName = keyof Tables;

/**
 * A loaded table: a list by row id, with gaps where ids are missing. Ids reach into the millions, so walk its
 * rows with `Object.values`, not step by step.
 */
export type Table<Name extends TableName> = (Tables[Name] | undefined)[];

/** Names a row of `globalData`. A field that must name a text and has none names an empty one. */
export type TextId = number;

export interface TextRow {
  chinese: string;
  /** Traditional Chinese. */
  ft: string;
  english: string;
}

/** An item and how many of it, as tables write goods lists. */
export interface GoodsText {
  Id: number;
  Count: number;
}

// ---------------------------------------------------------------------------------------------------------
// Constants

export interface ConstantRow {
  EnvValue: string;
}

/** `ConstantData` is keyed by these names. What `EnvValue` holds stands beside each; plain numbers need no word. */
export type ConstantName =
  // Monsters
  /** JSON: `StarEnergy` for each star below the last. */
  | 'xingjiduiyingnengliang'
  /** JSON: `SlotLevel`, the formation's slots. */
  | 'Guaishouzhenwei'
  // Experience of a monster that another one is fed with to evolve: slime, then by rarity.
  | 'EvolutionExp_Slim'
  | 'EvolutionExp_N'
  | 'EvolutionExp_R'
  | 'EvolutionExp_SR'
  | 'EvolutionExp_SSR'
  // Experience of an offering totem that another totem is strengthened with.
  | 'GrayOblationExp'
  | 'BlueOblationExp'
  | 'PurpleOblationExp'
  | 'OrangeOblationExp'

  // Battle
  /** Energy cap; the second one is the enemy's in boss battles. */
  | 'Nengliangshangxian'
  | 'shilaimunengliangshangxian'
  /** Energy points regained in a second. */
  | 'Nenglianghuifu'
  /** Percent of health at which healing star skills are cast by themselves. */
  | 'zhiliaoleixing'
  /** JSON: AI kinds of star skills, the ones to cast first in front. */
  | 'guaishoujinengshifang'
  /** JSON: one `BuffConfig`, the damage cut of units that have one. */
  | 'mianshangbuff'
  /** Cells that a raised attack reaches further. */
  | 'Yingyirange'
  /** Factor on the time of the walk onto the field. */
  | 'jinchangjiansu'
  /** Seconds for each cell of a push. */
  | 'PushSpeed'
  /** Name of the effect shown on a healed unit. */
  | 'Addhpeffect'

  // Purchases
  /** JSON: `PurchasePrice`, for stamina, action points and tries of the blade arena. */
  | 'Meirigoumaitilixiaohao'
  | 'Meirigoumaixingdonglixiaohao'
  | 'Daofengshangmorengoumaicishuxiaohao'
  /** Action points in one purchase. */
  | 'goumaixingdongli'
  /** Tickets for one diamond. */
  | 'TicketExchangeDiamonds'
  /** JSON: VIP experience by day of logins in a row. */
  | 'DailyVIPExpGet'
  /** JSON: the two title lines of the growth fund and of the monster fund. */
  | 'Chengzhangjijinwenben'
  | 'Guaisoujijinwenben'

  // Home
  /** Player levels that open the three branches of research. */
  | 'kejifazhan'
  | 'kejighuaishou'
  | 'kejizhengcheng'

  // Adventure and tower
  /** Resets of an adventure board in a day. */
  | 'shenmikongjianchongzhicishu'
  /** The score at which the tapping games of a board stop counting. */
  | 'yangguangshangxian'
  /** Seconds of one event of a tower sweep. */
  | 'TowerMopUp.Time'

  // Captives and friends
  /** Seconds of a captivity. */
  | 'Fulushijian'
  /** JSON: `SlotLevel`, the work slots of a building. */
  | 'Gongzuocaowei'
  /** JSON: `GoodsText` of the low, the middle and the high ransom in wood, sun and stone. */
  | 'Mucaishujin'
  | 'Yangguangshujin'
  | 'Shicaishujin'
  | 'UserFriend.MaxCount'
  | 'FlowerSendTime'
  | 'FlowerCoinNum9'
  | 'FlowerCoinNum99'
  | 'FlowerCoinNum999'

  // Legion
  /** Prices of a new flag, a new name and a new legion. */
  | 'Qizhixiugai'
  | 'Group.NameCost'
  | 'Group.CreatCost'
  /** JSON: `SlotLevel`, the gathering teams. */
  | 'Zhudiduiwushuliang'
  /** Gathering speed gained when others gather already. */
  | 'caijixiaolvdizeng'
  /** The most donations that can be saved up. */
  | 'Juanxiancishu'
  /** JSON: `GoodsText` for killing the legion boss and for the final blow. */
  | 'Jishajiangli'
  | 'Zhongjiejiangli';

export interface StarEnergy {
  Star: number;
  energy: number;
}

/** From player level `Level` on there are `Id` slots. */
export interface SlotLevel {
  Id: number;
  Level: number;
}

export interface PurchasePrice {
  /** The how-manieth purchase of the day, from 1. */
  frequency: number;
  /** Its price in diamonds. */
  consume: number;
}

// ---------------------------------------------------------------------------------------------------------
// Monsters

export const Rarity = { n: 0, r: 1, sr: 2, ssr: 3 } as const;
export const Role = { defence: 0, attack: 1, support: 2 } as const;
export const AttackKind = { physical: 1, magic: 2, flying: 3 } as const;

export interface MonsterRow {
  Id: number;
  NameId: TextId;
  DesId: TextId;
  /** The name as plain text, for screens that know no text ids. */
  nickname: string;
  /** One of `Rarity`. */
  pro: number;
  /** One of `Role`. */
  pos: number;
  /** One of `AttackKind`. */
  aType: number;
  /** Two monsters of one race cannot fight in one team. */
  raceType: number;
  /** Order in lists. */
  IndexId: number;
  /** 1 when the monster has a path of evolution; `EvolIds` is the JSON list of its next forms, or empty. */
  isEvol: number;
  EvolIds: string;

  /** Names the skeleton and, in battle, the way the monster fights. */
  boneid: number;
  /** Resource path of the head picture. */
  pic: string;
  /** Picture under "evo/" for the briefing before a stage, or empty. */
  infoPic: string;
  /** Name of its voice: the sound "BattleEffect/bt_" and this. */
  sound: string;
  /** Scale on the battlefield and on cards, and where the skeleton stands on a card (JSON: [x, y]). */
  scale: number;
  cardScale: number;
  cardPos: string;
  /** Height of the health bar above the skeleton's feet. */
  hpheight: number;
  /** Units above the ground line, 0 for walkers. */
  flyspace: number;

  /** Order in the line, the front first. */
  site: number;
  /** Height the monster moves at, and the highest it can hit: 0 ground, 1 low, 2 high. */
  flyheightype: number;
  attackheightype: number;
  /** Cells that its body takes and that its attack reaches. */
  heroWidth: number;
  range: number;
  /** Seconds: for a cell walked, between attacks, for a cell that a shot flies. */
  walkspeed: number;
  attackspeed: number;
  bulletspeed: number;

  /** Health, attack and defence at level 0, in hundredths. */
  hp: number;
  fattack: number;
  mattack: number;
  fdef: number;
  mdef: number;
  /** What a level adds to each of the five, before the growth of `MonsterGrowData`. */
  hplvadd: number;
  fattacklvadd: number;
  mattacklvadd: number;
  fdeflvadd: number;
  mdeflvadd: number;

  /** Chances in ten-thousandths. */
  miss: number;
  hit: number;
  crit: number;
  toughness: number;
  bloodsucking: number;
  sunderArmor: number;
  penetrate: number;
  block: number;
  rapidly: number;
  /** Damage of a critical hit in thousandths. */
  critDamage: number;

  /** Skills without their level digit: the normal attack, the passive and the star skill; 0 for none. */
  skill1id: number;
  skill2id: number;
  skill3id: number;
}

/** Keyed by monster level. */
export interface MonsterUpgradeRow {
  level: number;
  /** Experience from this level to the next, 0 at the last. */
  exp: number;
}

/** Growth of a monster with so many stars, in ten-thousandths. */
export interface MonsterGrowRow {
  Id: number;
  MonsterId: number;
  Star: number;
  HpStarAdd: number;
  FAStarAdd: number;
  MAStarAdd: number;
  FDStarAdd: number;
  MDStarAdd: number;
}

/** What a monster is worth as food. Keyed by rarity + 1. */
export interface MonsterEatRow {
  /** Experience for each of its stars. */
  exp: number;
  /** Sun to pay. */
  sun: number;
}

/**
 * A skill at one level. Rows are keyed by the skill's base id × 10 + level, 1 to 5; the row of level 0 holds
 * the name and the general description. What a fighting field means in detail is up to the monster's way of
 * fighting.
 */
export interface SkillRow {
  Id: number;
  /** The base id; relic skills have 10007 to 10012 and fight by it. */
  skilltype: number;
  level: number;
  NameId: TextId;
  SkillDesId: TextId;
  /** Name and description as plain text, for screens that know no text ids. */
  name: string;
  des: string;
  /** 1 while the skill can rise above this level. */
  IsLevUp: number;
  /** Experience that fills this level. */
  NeedExp: number;
  /** Monsters of the same kind that the next level costs. */
  CostMonster: number;
  /** 1 star skill, 2 passive, 3 normal attack. */
  DaLeiHF: number;
  type: number;
  /** What a star skill is for, so that it can be cast by itself; 7 heals. */
  AI: number;

  /** Tenths of a second until the star skill can be cast again, and its energy. */
  cd: number;
  energy: number;
  /** Cells it reaches; 0 for the monster's own range. */
  range: number;
  /** 7: cast without an enemy in reach. */
  target: number;
  /** How it interrupts the unit hit: 0 not, 1 a flinch, 2 a knock-back. */
  break: number;
  /** 1 when it reaches as high as the server allows the monster. */
  yinyieffect: number;
  /** Length of its animation in hundredths of a second. */
  anitime: number;

  /** Percent of the attacker's damage; for healers percent of health. */
  value: number;
  trivalue: number;
  /** Percent chance of its extra effect, and the cells that one reaches. */
  tripro: number;
  trirange: number;
  targetcount: number;
  /** JSON: `SkillStep`, or empty. */
  triggervalue: string;
  /** JSON: `BuffConfig` for the own side and for the enemy, or empty. */
  buffaddvalue: string;
  buffsubvalue: string;

  /** Sound under "BattleEffect/" and hundredths of a second until it is heard; the second one opens a star skill. */
  sound: string;
  soundelay: number;
  soundxl: string;
  /** Effect on the unit hit. */
  beffect: string;
  /** JSON: animations that the caster shows in the banner of its star skill, or empty. */
  skillAni: string;
}

export interface SkillStep {
  Triggervalue?: number;
  Value?: number;
}

/** An effect that lasts on a unit in battle. */
export interface BuffConfig {
  /** Row of `battleBuffData`: how it looks. */
  Buffid: number;
  /** Hundredths of a second. */
  Lasttime: number;
  /** 1 up to `Stackvalue` at once, 2 a new one starts the running one again, 6 only one at a time. */
  Freshtype: number;
  Stackvalue: number;
  /** Tenths of a second between its periodic effects, 0 for none. */
  TriggerTime: number;
  Value: number;
}

/** The attributes a totem can raise. */
export type TotemStat =
  | 'attack'
  | 'fdef'
  | 'mdef'
  | 'hp'
  | 'attackJC'
  | 'fdefJC'
  | 'mdefJC'
  | 'hpJC'
  | 'sbi'
  | 'mzhong'
  | 'bji'
  | 'bjijc'
  | 'rxing'
  | 'xxue'
  | 'pjia'
  | 'ctuo'
  | 'gdan'
  | 'jsu';

/**
 * A kind of totem, keyed by its item id. Each attribute has its amount at level 1 and what a level adds, in
 * hundredths; `Jc` and `JcAdd` are a factor on the amount and its growth.
 */
export type TotemRow = {
  Id: number;
  TotemNameId: TextId;
  /** Quality: 1 grey, 2 green, 3 blue, 4 purple, 5 orange. */
  start: number;
  /** The slot it fits, 1 to 6. */
  location: number;
  /** Its set; 96 to 99 are offerings, which only other totems use. */
  type: number;
} & { [Stat in TotemStat as Stat | `${Stat}Add`]: number } & {
  [Stat in TotemStat as `${Stat}Jc` | `${Stat}JcAdd`]?: number;
};

// ---------------------------------------------------------------------------------------------------------
// Items

export const ItemType = {
  currency: 1,
  goods: 2,
  offering: 5,
  monster: 7,
  fragment: 8,
  totem: 9,
  /** Tools that shorten building, research, and building again. */
  buildTool: 11,
  researchTool: 12,
  bigBuildTool: 13,
} as const;

export interface ItemRow {
  Id: number;
  /** One of `ItemType`. It goes before the kind that the id's first digit tells. */
  type: number;
  NameId: TextId;
  DesId: TextId;
  /** Text in the corner of the cell. */
  SId: TextId;
  /** The description as plain text, for screens that know no text ids. */
  duce: string;
  /** Resource path of the picture. */
  pic: string;
  /** Skill books: experience. Offerings: id, amount in an hour and hours of what they yield. Tools: `value3` seconds. */
  value1: number;
  value2: number;
  value3: number;
  /** Quality of the frame, 0 to 3. */
  value5: number;
  /** Text with the JSON list of `ItemWay`, 0 for none; `way` is the same list itself. */
  getWayId: TextId;
  way: string;
  /** 1 when the item can be used in the bag. */
  iscanuse: number;
  /** JSON: `GoodsText`, what a gift holds, or empty. */
  content: string;
}

export interface ItemWay {
  /** Row of `SkipData`. */
  getway: number;
}

// ---------------------------------------------------------------------------------------------------------
// Player

/** Keyed by player level. */
export interface PlayerLevelRow {
  rowid: number;
  /** Highest level of the player's monsters. */
  monlv: number;
  /** Monsters the player may keep. */
  putlimit: number;
  /** Stamina given when this level is left for the next. */
  getsp: number;
}

/** Keyed by adventurer. Paths of the skeletons seen from the front and from the side. */
export interface PlayerModelRow {
  front: string;
  flank: string;
}

/** An adventurer that a new player can choose. */
export interface AdventurerRow {
  BId: number;
  /** 1 is a boy. */
  xb: number;
}

/** A feature that opens with the player's level. */
export interface FeatureRow {
  rowid: number;
  /** 999 for what no level opens. */
  openlev: number;
  /** 0 when it is never announced as the next feature. */
  lva: number;
  nameid: TextId;
  desid: TextId;
  /** What the feature yields. */
  makeid: TextId;
  /** Pictures under "LevelActivity/Icon/" and "LevelActivity/"; the second may be empty. */
  icon: string;
  pic: string;
  /** The building it belongs to, and the stage to pass first; 0 for none. */
  guaideid: number;
  mapid: number;
  /** Above 0 when parts repair it; `islock` is 1 then. */
  locktool: number;
  islock: number;
  /** JSON: tasks that lead to it, and `GoodsText` for them; may be empty. */
  tasklist: string;
  getgoods: string;
}

/** Where a "go" button leads. Ids from 200001 on are stages: 200000 + the stage. */
export interface JumpRow {
  id: number;
  jmId: number;
  desid: TextId;
  /** Picture under "getWayBg/". */
  spname: string;
}

/** A right in a legion: the columns of the roles that have it hold 1. */
export interface LegionRightRow {
  rowid: number;
  nameid: TextId;
  /** 1 when it is a button of the legion's management too. */
  button: number;
  sort: number;
  elite: number;
  officer: number;
  leader: number;
  member: number;
}

// ---------------------------------------------------------------------------------------------------------
// Adventure

/** An adventure board, and a stage of the older map. */
export interface CopyRow {
  id: number;
  NameId: TextId;
  DesId: TextId;
  /** 10000 × (1 normal, 2 elite) + 100 × chapter + place in the chapter. */
  secId: number;
  secIdx: number;
  secName: string;
  /** The chapter's name in every language, where the table has one. */
  secNameId?: TextId;
  isBoss: number;
  /** JSON: `ChallengeTask`. */
  chgTask: string;
  /** Tries in a day, 0 for any number; how many more can be bought, and for how many diamonds each. */
  chgTimes: number;
  buyTimes: number;
  buyMoney: number;
  /** Stamina to enter. */
  CostSp: number;
  /** JSON: the rewards, a list of { id }. */
  wp: string;
  /** JSON: `CopyEnemy`. */
  zr: string;
}

export interface ChallengeTask {
  taskid: number;
  target: number;
  reward: number;
  count: number;
}

export interface CopyEnemy {
  id: number;
  start: number;
  level: number;
}

/** A tile of an adventure board. */
export interface TileRow {
  Id: number;
  mapid: number;
  /** Column and row. */
  posx: number;
  posy: number;
  /** What happens on it. */
  type: number;
  /** Its kind: row of `GridInfoData` and picture. */
  picid: number;
  /** 1 where the player starts, 2 the first tile, else 0. */
  GridType: number;
  /** 3 or 4 on a last tile whose board is not cleared right after the battle, else 0. */
  diatri: number;
  NameId: TextId;
  DesId: TextId;
}

export interface TileKindRow {
  id: number;
  NameId: TextId;
  DesId: TextId;
  /** 1 when it stops whoever walks onto it. */
  trigger: number;
  /** 1 when the player is asked first; `dialog` is the question then, else the result. */
  canSel: number;
  dialog: TextId;
}

/** A stage of the stage map. */
export interface StageRow {
  Id: number;
  /** The chapter: 1 to 15, or 100 more for its elite side. */
  CapId: number;
  /** 2 is a boss stage. */
  Type: number;
  Name: string;
  /** The name in every language, where the table has one. */
  NameId?: TextId;
  /** Tries in a day, empty for any number. */
  FightCount: string;
  CostSp: number;
  /** JSON: the rewards, a list of { Item }. */
  wp: string;
  /** The enemy team: row of `newStageCopyZrData`. */
  zrId: number;
}
