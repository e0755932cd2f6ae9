/**
 * The records that travel between the client and its servers, with the servers' own field names. The local
 * world in `sandbox/` answers with these same types. Times are Unix seconds unless a line says otherwise.
 */

// ---------------------------------------------------------------------------------------------------------
// Requests and replies

/** What a request field may hold. A list or a record travels as its JSON text; null is not sent at all. */
export type RequestValue = string | number | boolean | null | undefined;

export interface RequestRecord<Action extends number = number> {
  ActionId: Action;
  [field: string]: RequestValue;
}

export interface ReplyRecord<Data = unknown> {
  /** 0 is success; anything else is an error, and then only `ErrorInfo` is meant for the player. */
  ErrorCode: number;
  ErrorInfo: string;
  ActionId: number;
  Data: Data;
}

export const ErrorCode = {
  none: 0,
  /** The account already has a role on this server. */
  hasRole: 591,
  notLoggedIn: 10000,
  /** The session has ended or never was. */
  sessionLost: 10001,
  /** Somebody else logged in with the account. */
  loggedInElsewhere: 10004,
} as const;

export interface SessionRecord {
  UserId: number;
  SessionId: string;
}

// ---------------------------------------------------------------------------------------------------------
// Login server

export interface ServerItem {
  /** 999 is the test server. */
  ServerId: number;
  ServerName: string;
  ServerUrl: string;
  /** The client kind the entry is listed for: 1001 browsers and mini games, 2001 the phone app. */
  Port: number;
}

export interface LoginReply extends SessionRecord {
  ServerItem: ServerItem[];
  /** Ids of the servers on which the account has played. */
  MyServer: number[];
  /** The ticket that the game server wants to see. */
  Token: string;
  LastLoginServer: number;
  /** Account name and password, only in the reply to a login with them. */
  UserName?: string;
  Pwd?: string;
}

export interface Notice {
  Title: string;
  /** Rich text. */
  Content: string;
}

/** What the back office answers; it does not speak the servers' protocol. */
export interface NoticeList {
  result: Notice[];
}

// ---------------------------------------------------------------------------------------------------------
// Player

export interface PlayerRecord {
  UserId: number;
  NickName: string;
  Level: number;
  /** Experience within the level, and what the level needs. */
  Exp: number;
  NextExp: number;
  VipLv: number;
  /** Combat power. */
  CE: number;
  /** Server time of this record. */
  TimeStamp: number;
  RoleCTime: number;
  /** The player's legion, 0 for none. */
  GroupId: number;
  /** A special tutorial that waits to be shown, 0 for none. */
  GuideId: number;
  /** Building types whose unlocking is still to be shown. */
  CityGuideItems: number[];
  /** The adventurer's figure. */
  AdvenId: number;
  HeadId: number;
  /** Address of the player's own head picture; it goes before `HeadId` unless it is empty. */
  HeadPic: string;
  Sex: number;
  /** The same as `Sex`: some screens read this spelling. */
  Sxe: number;
  /** Battle features unlocked: 19 auto battle, 20 battle speed. */
  BattleB: number[];
  DiceNum: number;
  /** Battle energy cap and recovery; 0 or absent means the constants of the tables. */
  EnergyLimit?: number;
  EnergyRecover?: number;

  /** Diamonds. */
  Money: number;
  /** Sun. */
  Coin: number;
  Wood: number;
  Stone: number;
  FriendlyValue: number;
  /** Alliance coins. */
  LMCoin: number;
  /** Blade coins. */
  DFCoin: number;
  Ticket: number;
  Gene: number;
  DragonCoin: number;
  Charm: number;
  Valiant: number;
  Flower: number;
  /** The three draw batteries. */
  Libattery: number;
  Hebattery: number;
  HightBattery: number;
  /** Luck of the monster draw, 0 to 50. */
  Luck: number;

  /** Stamina. */
  Sp: number;
  MaxSp: number;
  /** Server time of the next stamina point and of full stamina. */
  NextSpRecoverTime: number;
  AllSpRecoverTime: number;
  BuySpCount: number;
  BuySpMaxCount: number;
  /** Action points. */
  Active: number;
  ActiveLimit: number;
  BuyActiveCount: number;
  BuyActiveMaxCount: number;
}

export interface EnterServerReply extends SessionRecord {
  /** Absent while the account has no role on this server. */
  Player?: PlayerRecord;
  /** 0: the tutorial is done; otherwise it starts at `Big`, `Small`. */
  IsNeedGuid: number;
  Big: number;
  Small: number;
}

/** Another player, as lists and cards show one. */
export interface RivalRecord {
  UserId: number;
  Name: string;
  /** Short name of the legion, may be empty. */
  AbbName: string;
  Level: number;
  RivalCE: number;
  VipLv: number;
  HeadId: number;
  HeadPic: string;
  pets?: { MonsterId: number; Star: number; Level: number }[];
  /** Server time at which the captivity ends. */
  LeftTime?: number;
}

// ---------------------------------------------------------------------------------------------------------
// Goods, monsters, totems

export interface GoodsEntry {
  /** An item id: 1 to 4 goods, 5 offerings, 7 monsters, 8 fragments, 9 totems by the first digit. */
  Id: number;
  Count: number;
  Level?: number;
  CE?: number;
  /** The monster that wears a totem. */
  MonsterId?: number;
}

/** What a player gets: one, where nothing is said. */
export interface RewardEntry extends Partial<GoodsEntry> {
  Id: number;
}

/** What keeps a monster busy. */
export const PetState = { working: 2, defending: 3, atAltar: 4, hiredOut: 5, gathering: 6 } as const;

export interface PetRecord {
  /** This one monster; `MonsterId` tells its kind. */
  Id: number;
  MonsterId: number;
  Level: number;
  /** All experience gathered, the part of it inside the level, and what the level needs. */
  Exp: number;
  CurExp: number;
  NextExp: number;
  Star: number;
  StarEnergy: number;
  CE: number;
  Hp: number;
  FAttack: number;
  MAttack: number;
  FDef: number;
  MDef: number;
  /** Bonuses by attribute: 0 hit points, 1 and 2 physical attack and defence, 3 and 4 magic, up to 14 haste. */
  AddValueList: number[];
  /** The highest flight height that it can attack, 0 to 2. */
  AttackHeighType: number;
  /** Base skill id times 10 plus the skill's level; 0 for an empty slot. */
  Skill1Id: number;
  Skill2Id: number;
  Skill3Id: number;
  Skill1Exp: number;
  Skill2Exp: number;
  Skill3Exp: number;
  /** Ids of the totems worn; 0 for an empty place. */
  TotenList: number[];
  /** One of `PetState`; anything else is free. */
  ST: number;
  /** Only a monster with a 0 here can be eaten for its stars. */
  State?: number;
  IsLock: boolean;
  /** Hit points kept from battle to battle, in the modes that keep them. */
  CurHp?: number;
}

/** A stack of fragments of one monster. */
export interface DebrisRecord {
  Id: number;
  MonsterId: number;
  /** The monster's rarity. */
  Pro: number;
  Count: number;
  /** How many make a monster, and whether they can be put together now. */
  NeedCount: number;
  IsHec: boolean;
}

export interface TotemAttr {
  /** The attribute, 1 to 18. */
  TypeId: number;
  Value: number;
  /** 1 for the totem's main attribute. */
  IsZhu: number;
}

export interface TotemRecord {
  /** This one totem; `TotemId` tells its kind. */
  Id: number;
  TotemId: number;
  /** The `Id` of the monster that wears it, or 0. */
  MonsterId: number;
  Level: number;
  Exp: number;
  CurExp: number;
  Item_FU: TotemAttr[];
}

export interface RosterReply {
  Player: PlayerRecord;
  Items: PetRecord[];
  /** Only where they may have changed. */
  SkillBookItems?: GoodsEntry[];
  /** Ids of the monsters that the player has not looked at yet. */
  RedItems: number[];
  /** Fragments are ready to become a monster. */
  IsHecDb: boolean;
}

export interface BagContent {
  Player: PlayerRecord;
  /** Goods by type: 1 tools, 2 materials, 4 resources. */
  GoodsItems: { Type: number; GoodsItems: GoodsEntry[] }[];
  ItemZhu: TotemRecord[];
  /** What the player has not looked at yet, by type; 3 are totems, by their own ids. */
  NewIdItems: { Type: number; NewIdList: number[] }[];
  AllRed: boolean;
  ToolRed: boolean;
  StuffRed: boolean;
  TotemRed: boolean;
  Resource: boolean;
}

// ---------------------------------------------------------------------------------------------------------
// Home

/** The state of the home town. */
export interface BuildingInfo {
  /** Buildings by type, 1 to 19; level 0 is not built yet. */
  Items: { Id: number; Level: number }[];
  /** The era of the town. */
  Stage: number;
  /** Type of the building under construction, or 0; seconds left of it, and seconds it takes in all. */
  BuildId: number;
  LeftTime: number;
  CurBuildCostTime: number;
  /** 1 when the legion can be asked for help with the construction. */
  State: number;
  /** From these server times on, the construction and the research may be finished free. */
  LeftFreeTimeStamp: number;
  LeftFreeTimeStamp2: number;
  /** Server time at which the running research ends, or 0. */
  TecLeftTime: number;
  /** The player's conqueror. */
  SlaveOwner?: RivalRecord;
  /** Who is captive here, for the second era of the town. */
  Slaves?: { HeadId: number; HeadPic: string }[];
  /** The camp has something to collect. */
  Coin4: boolean;
  Player: PlayerRecord;
  /** Seconds until the world boss opens and closes; 0 when not given. */
  BossLeftTime: number;
  BossEndTime: number;
  /** 1 and 3: the world boss is still to come. */
  BossState: number;
  /** Percentage applied to the prices of speeding up a construction. */
  BuildCost: number;
  MainTaskFlash: boolean;
  /** The player holds a monthly card; its stamina can be claimed now, until `MCEndTimeStamp`. */
  IsMC: boolean;
  IsMCGet: boolean;
  MCEndTimeStamp: number;
  TimeStamp: number;
  /** Roses received and not yet acknowledged. */
  FlowerPlayItems: RosesRecord[];
  /** 0: today's notice about the VIP login is still to be shown; `VipSignIn` counts the days in a row. */
  IsVipSignIn: number;
  VipSignIn: number;
}

/** What waits for the player all over the game: each flag is a red dot on the way to it. */
export interface RedItems {
  IsHecDb: boolean;
  FriendRed: boolean;
  Wish: boolean;
  IsHasNewMainTask: boolean;
  PVP: boolean;
  IsNewActTask: boolean;
  IsWeekDate: boolean;
  HasNewMail: boolean;
  Group: boolean;
  BagRed: boolean;
  IsHasNewDailyTask: boolean;
  WellAct: boolean;
  MainOpen: boolean;
  WorkShop4: boolean;
  Prison: boolean;
  /** 0 nothing, 1 a red dot, 2 the offer is over. */
  FRecharge: number;
  DateAct: number;
  ServerAct: number;
  /** When the event takes place, in words. */
  ServerActTime: string;
  /** 0 no fund, 1 a fund is offered, 2 it has something to claim. */
  Fund: number;
  /** What the town has ready: the camp's flag, then amounts. */
  Coin4: boolean;
  Coin: number;
  Wood: number;
  Stone: number;
  /** How full the stores of the buildings 12, 13 and 14 are, 0 to 1, and the seconds until they are full. */
  ProductItems: { TypeId: number; ProductPer: number; LeftTime: number }[];
  /** A legion has invited the player. */
  GroupInvite?: { Id: number; AbbName: string; GroupName: string; ImgId: number };
}

/** Roses from another player; `GoodsId` is the bunch bought in the shop, `Num` how many of them. */
export interface RosesRecord {
  Id: number;
  Name: string;
  HeadId: number;
  HeadPic: string;
  GoodsId: number;
  Num: number;
}

// ---------------------------------------------------------------------------------------------------------
// Adventure

/** The board of the adventure. Replies to single tiles carry only the fields that changed. */
export interface CopyBoardState {
  /** The tile under the figure; 0 is the start. */
  CurPos: number;
  /** Tiles already triggered, and tiles visited in order. */
  Items: number[];
  PassWays: number[];
  MapId: number;
  /** A layout made by the server; it goes before `MapId` unless it is empty. `Pos` is a text "x,y". */
  PosItems: { Id: number; Pos: string }[];
  /** 1 when a battle waits at the current tile. */
  IsBattleEnd?: number;
  QuickBattle: number;
  BackGrid: boolean;
  Player: PlayerRecord;
  ResetCount?: number;
  /** The team that set out, with its health. */
  SaveData?: CopyMonsterEntry[];
  /** What used items of the treasure box still do. */
  ToolAddBuff?: CopyBuffEntry[];
  /** How far the challenge tasks of a boss's board have come. */
  CurMapTask?: TaskProgress[];
  /** JSON: for kinds of tiles (`Type` is a `picid`) the values that fill their questions, as JSON again. */
  CopyValueCfg?: string;
  /** What one sun and one bun of the two tapping games are worth. */
  CoinCfg?: number;
  ExpCfg?: number;
}

/** How far a challenge task has come; `Reward` is 1 once it is done. */
export interface TaskProgress {
  TaskId: number;
  Process: number;
  Reward: number;
}

/** What an item of the treasure box still does on the board. */
export interface CopyBuffEntry {
  /** The item. */
  Id: number;
  Level: number;
  /** Battles left; 999 is as long as the adventure lasts. */
  Count: number;
}

/** The older chapter map. */
export interface CopyMapReply {
  player: PlayerRecord;
  CurId: number;
  CurPos: number;
  GiveUp: number;
  UserCopyCost: number;
  Items: CopyStageItem[];
  ClearList: number[];
}

export interface CopyStageItem {
  Id: number;
  /** 0 is locked, 1 can be unlocked, 2 is open. */
  State: number;
  /** How far the challenge tasks have come, in the order of the table. */
  CurMapTask: TaskProgress[];
  /** Tries left today, and those bought. */
  LeftCount: number;
  BuyCount: number;
}

/** The chapters of the stage map. */
export interface ChapterListReply {
  Player: PlayerRecord;
  CurSecionId: number;
  Items: { SectionId: number; StarCount: number; IsRed: boolean; IsClear: boolean }[];
}

// ---------------------------------------------------------------------------------------------------------
// Battle

export interface BattleUnitData {
  /** Unique within the battle. */
  Id: number;
  MonsterId: number;
  Hp: number;
  /** Absent or 0: full. */
  CurHp?: number;
  AttackHeighType?: number;
  FAttack: number;
  FDef: number;
  MAttack: number;
  MDef: number;
  Level: number;
  Skill1Id: number;
  Skill2Id: number;
  Skill3Id: number;
  DamageReduction: number;
  TotemSkills: number[];
  Miss: number;
  Hit: number;
  Crit: number;
  Critdamage?: number;
  Tenacity?: number;
  Suckblood?: number;
  Breakarmor?: number;
  Penetration?: number;
  Overspeed?: number;
  Block?: number;
  AttackSpeed?: number;
  Range?: number;
}

export type EnemyRecord = Pick<PetRecord, 'MonsterId' | 'Level' | 'Hp' | 'CurHp'>;

/** What the player chooses a team from. */
export interface FormationData {
  pets: PetRecord[];
  /** The `Id`s of the monsters in the present team. */
  saveList: number[];
  /** The enemy, unless a team is only put together. */
  Items?: EnemyRecord[];
  RivalCE?: number;
  Level?: number | string;
  Name?: string;
  /** Ids of the items that may be found. */
  GetGoods?: number[];
}

/** What starts a battle. */
export interface BattleData {
  Items: BattleUnitData[];
  /** The enemy's waves. */
  RoundItems: { Items: BattleUnitData[] }[];
  /** The defending side. */
  Level?: number;
  Name?: string;
  HeadId?: number;
  HeadPic?: string;
  /** The attacking side, when another player's battle is shown. */
  WLevel?: number;
  WName?: string;
  WHeadId?: number;
  Energy?: number;
  HolyItems?: { HolySkills?: number[]; DHolySkills?: number[] };
}

/** What a fight has brought a monster. */
export interface FoughtPet {
  MonsterId: number;
  Star: number;
  UpExp: number;
  Exp: number;
  CurHp: number;
  Hp: number;
}

/** What a battle's result, or a sweep, brings. */
export interface BattleResultReply {
  Player?: PlayerRecord;
  /** The same as `Player`: most battles use this spelling. */
  player?: PlayerRecord;
  Exp?: number;
  IsLvUp?: boolean;
  StarCount?: number;
  pets?: FoughtPet[];
  getGoods?: RewardEntry[];
  /** Ranks and rewards of the rank arena. */
  BeforeRank?: number;
  EndRank?: number;
  GetGoods?: RewardEntry[];
}

// ---------------------------------------------------------------------------------------------------------
// Replies to requests that mean two things; `src/double-requests.ts` lists them

/** A monster of the adventure's team. */
export interface CopyMonsterEntry {
  /** The monster's own id. */
  Id: number;
  MonsterId: number;
  Star: number;
  Level: number;
  CurHp: number;
  Hp: number;
}

/** The treasure box of an adventure board: what the player has of each item in it. */
export interface TreasureReply {
  Player: PlayerRecord;
  GetGoods: GoodsEntry[];
}

/** The monsters that an item of the treasure box can be used on. */
export interface TreasureTargets {
  ToolId: number;
  Items: CopyMonsterEntry[];
  LeftCount: number;
  /** Diamonds for one more. */
  Price: number;
}

/** A monster's path of evolution, five nodes a page. */
export interface EvolData {
  Items: DnaNode[];
  /** The page that the monster has reached, from 0, and the last one. */
  EvolveLv: number;
  EvolveMaxLv: number;
  /** What opens the path: a monster level, a number of stars, and 1 once its first skills are full. */
  OpenLimit: number[];
}

export interface DnaNode {
  Id: number;
  /** Names a row of `monsterJinHuaData`. */
  EvolveId: number;
  EvolveLv: number;
  EvolveExp: number;
}

/** What a player has done to the world boss. */
export interface BossDamageItem {
  /** The rank, from 1. */
  Id: number;
  UserId: number;
  NickName: string;
  Level: number;
  Damage: number;
  /** 1 marks the player's own entry. */
  Type: number;
  HeadId: number;
  HeadPic: string;
}

interface BossRanking {
  Item: BossDamageItem[];
  /** Who dealt the last hit. */
  EndUserId: number;
}

export interface BossLobbyInfo extends BossRanking {
  /** Percent. */
  CurBossHpRatio: number;
  Valiant: number;
  /** 1 closed, 2 open, 3 over. */
  State: number;
  CurBossId: number;
  Level: number;
}

/** The ranking while the player fights; with `State` 2 or 3 the fight is over. */
export interface BossReportInfo extends BossRanking {
  State: number;
}

export interface BossEndInfo extends BossRanking {
  GetGoods: RewardEntry[];
}

/** Screens of two generations ask for the friends; each reads its part. */
export interface FriendsReply {
  Items: FriendRecord[];
  /** Bouquets that the player has given today. */
  FlowerCount: number;
  /** The player's bouquets of 9, 99 and 999 flowers. */
  FlowerItems: GoodsEntry[];
  /** Somebody asks to be a friend. */
  IsRed: boolean;
  /** What a date has brought is still to be collected. */
  IsReward: boolean;
  Player: PlayerRecord;
}

export interface FriendRecord extends FriendFavours {
  Id: number;
  Name: string;
  /** Short name of the legion, may be empty. */
  AbbName: string;
  Level: number;
  VIPLv: number;
  CE: number;
  HeadId: number;
  HeadPic: string;
  AdvenId: number;
  /** Flowers that he has been given, by whomever. */
  Flower: number;
  /** Server time at which he was last seen. */
  EndAccessTime: number;
  /** 1: he is in the player's legion. */
  GroupFriend: number;
  /** Somebody holds him captive, until `LeftTimeStamp`. */
  IsSlaveOwner: boolean;
  SlaveOwnerName: string;
  SlaveOwnerAbbName: string;
  LeftTimeStamp: number;
}

/** How the player stands with a friend, and what the two can do for each other today. */
interface FriendFavours {
  /** Intimacy. */
  Close: number;
  IsSave: number;
  /** Stamina can be given to him, or taken that he has given. */
  IsGiveSp: number;
  IsGetSp: number;
  IsUpSpeed: number;
  IsSteel: number;
  /** The kind of the date that is under way with him, or 0, and how many seconds are left of it. */
  DateId: number;
  LeftTime: number;
  IsDate: number;
}

/** What has changed between the player and a friend. */
export type FriendChange = Partial<FriendFavours> & { Id?: number };

/** Players who may become friends. */
export interface CandidatesReply {
  Items: FriendCandidate[];
  /** How many friends the player has. */
  FriendNum: number;
}

export interface FriendCandidate {
  UserId: number;
  Name: string;
  AbbName: string;
  Level: number;
  VIPLv: number;
  RivalCE: number;
  HeadId: number;
  HeadPic: string;
  EndAccessTime: number;
  /** The player has asked him already. */
  IsApply: boolean;
}

/** Who has been here and brought flowers. */
export interface FlowerLogEntry {
  /** Rich text. */
  Content: string;
  /** When: the second name is that of the older screens. */
  CreateTime: string;
  Time: string;
}

/** Dates: whom one can meet, and what has become of the last one. */
export interface DatesReply {
  /** Dates begun today. */
  DateCount: number;
  Items: DateFriend[];
  /** What the last date has brought, until it is collected. */
  GetGoods: GoodsEntry[];
  /** Server time at which the date that is under way ends, or 0. */
  LeftTimeStamp: number;
  Player: PlayerRecord;
  /** Whom it is with. */
  Sex: number;
  AdvenId: number;
  IsReward: boolean;
}

export interface DateFriend {
  UserId: number;
  Name: string;
  /** Dates with him so far. */
  DateCount: number;
  Close: number;
  VIPLv: number;
  HeadId: number;
  HeadPic: string;
  /** 0: he is online. */
  EndAccessTime: number;
  Sex: number;
  AdvenId: number;
}

/** A friend's town, and what the player can do for him there. */
export interface FriendHomeReply extends FriendTownMarks {
  /** 1: he can be rescued today. */
  IsSave: number;
  Stage: number;
  Items: { Id: number; Level: number }[];
  FriendPlayerData: Pick<PlayerRecord, 'Level' | 'Exp' | 'NextExp' | 'CE' | 'HeadId' | 'HeadPic'> & {
    Name: string;
  };
  /** Seconds left of his construction. */
  LeftTime: number;
  /** Kinds of monsters that walk about. */
  FriendSaveItems: number[];
}

interface FriendTownMarks {
  FriendSlaveOwner?: RivalRecord & { Id: number };
  IsSteel: number;
  UpSpeedCity: number;
  BuildId: number;
  SteelCount4: number;
  SteelCount5: number;
  SteelCount6: number;
}

/** The player has helped a friend in his town. */
export interface FriendHelpReply {
  MainCityData?: FriendTownMarks;
  /** The intimacy that it has brought. */
  Close: number;
  FriendItem: FriendChange;
}

// ---------------------------------------------------------------------------------------------------------
// Purchases

/** An order of the game server; the store channel gets these values as they are. */
export interface ChannelOrder {
  OrderId: string;
  Url: string;
  Num: string;
  Detail: string;
  Value: string;
  /** Only for the QUICK channel. */
  ProductId?: string;
}

/** A payment that the game server has taken note of. */
export interface PaymentNotice {
  OrderId: string;
  getGoods: RewardEntry[];
}

// ---------------------------------------------------------------------------------------------------------
// Chat

export interface ChatMessage {
  Id: number;
  /** 1 system, 2 world, 3 legion, 6 private. */
  ChannelId: number;
  /** 1 for a message without head and name. */
  Type: number;
  UserId: number;
  /** Who a private message is for; some servers spell it the second way. */
  ToUserId: number;
  ToUserID?: number;
  SenderName: string;
  AbbName: string;
  Level: number;
  VipLv: number;
  HeadId: number;
  HeadPic: string;
  Message: string;
  /** "2024-05-01 18:30:00" */
  SendTime: string;
}

/** Somebody the player has talked with in private. */
export interface ChatContact {
  UserId: number;
  Name: string;
  /** Short name of the legion, may be empty. */
  AbbName: string;
  Level: number;
  VipLv: number;
  HeadId: number;
  HeadPic: string;
  /** Server time at which the player was last seen. */
  EndAccessTime: number;
}

// ---------------------------------------------------------------------------------------------------------
// Which action answers what. A reply that only one screen asks for is declared beside it.

/** `Data` of the login server's replies, by ActionId. */
export interface LoginReplies {
  1004: LoginReply;
  1005: null;
  1008: LoginReply;
  1009: LoginReply;
  1010: LoginReply;
  1012: LoginReply;
  1015: LoginReply;
}

/** `Data` of the game server's replies, by ActionId. */
export interface GameReplies {
  1016: EnterServerReply;
  2001: BuildingInfo;
  2002: RosterReply;
  2010: CopyMapReply;
  2011: CopyBoardState;
  2053: { player: PlayerRecord };
  2168: BagContent;
  2260: ChapterListReply;

  // These are asked for by screens of two generations, each of which reads its part.
  /** Answers those who ask to be friends. */
  1012: CandidatesReply;
  /** Players to make friends with, and those who are found by a name or an id. */
  2037: CandidatesReply;
  2063: CandidatesReply;
  2039: FriendsReply;
  2042: null;
  /** A date begins. */
  2043: DatesReply & FriendChange;
  2146: { Items: FlowerLogEntry[] };
}

/** `Data` of the chat server's replies, by ActionId. */
export interface ChatReplies {
  1004: SessionRecord;
  3001: ChatMessage[];
  3002: ChatMessage[];
}
