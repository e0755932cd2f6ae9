import { type Point, type SceneName, type SoundClip, store } from '#engine';
import { atLogin } from '../player-state';
import type {
  BattleData,
  BuildingInfo,
  ChatMessage,
  DnaNode,
  GameReplies,
  PetRecord,
  PlayerRecord,
  RedItems,
  RivalRecord,
} from '../records';
import type { MonsterRow } from '../tables/rows';

/**
 * What the game remembers of the player: screens leave here what the next screen needs to know. Every login begins it
 * anew. Fields that begin without a value have none until somebody sets them.
 */
class PlayerState {
  // ---------------------------------------------------------------------------------------------------------
  // Player

  _playerInfo: PlayerRecord | null = null;
  /** The player's legion, 0 for none. */
  _GroupId?: number;
  _tmpMessage?: ChatMessage[];
  /** Notices for the notice history; nothing adds any. */
  _messageInfo: string[] = [];

  // ---------------------------------------------------------------------------------------------------------
  // Tutorial

  _isNeedGuid = false;
  /** The big and the small step; 50, 1 when no tutorial runs. */
  _guidBig = 1;
  _guidSmall = 1;

  // ---------------------------------------------------------------------------------------------------------
  // Home and world boss

  _buildingInfo?: BuildingInfo;
  _redItems: RedItems | null = null;
  /** The camp that scene "petWorkScene" shows. */
  _petWorkScene: BuildingEntry | 0 = 0;
  /** Percentage applied to the prices of speeding up a construction. */
  _buildSpeedUpCost = 100;
  _bossState = 0;
  /** Seconds until the world boss opens and closes; 0 when not given. */
  _timeforBossBattle = 0;
  _timeforBossBattleEnd = 0;
  /** What the home's boss button shows: 0, 1 or 2. */
  _ifShowBoss = 0;
  /** How the last boss battle ended; 2 and 3 have the boss scene ask for the end. */
  _ifBossDeath = 0;
  /** Stamina purchases made today. */
  _costMonenyPower = 0;
  /** Luck of the monster draw. */
  _luckCount = 0;

  // ---------------------------------------------------------------------------------------------------------
  // The player who is visited, fought or captured

  _defendUserId = 0;
  /** The arena opponent chosen, and whether it is no player. */
  _defendInJJC = 0;
  _ifNpcInJJC: number | boolean = 0;
  /** The same two for the battle that is about to begin. */
  _IsNPC?: number | boolean;
  _PVPId?: number;
  /** The friend visited is held captive. */
  _firendisSlave: number | boolean | null = null;
  _catchArray: CaptureState = {};
  /** 1: the radar takes a new list of rivals. */
  _ifClickRadar = 0;
  /** How many captives the prison holds. */
  _fengbeiLevel = 0;

  // ---------------------------------------------------------------------------------------------------------
  // Adventure, stages and tower

  /** The board chosen on the stage list, the one being played, and the one whose banner was shown. */
  _curEnterCopyId: number | null = null;
  _curcopyId: number | null = null;
  _CopyShowLayer: number | null = null;
  /** The tile under the figure and the tiles already passed. */
  _curposId: number | null = null;
  _passways: number[] | null = null;
  /** Steps left of a roll that a battle has interrupted, and the board that they belong to. */
  _copyLeftStep = 0;
  _copyOfSteps: number | null = null;
  /** A tile has given another roll, for after those steps. */
  _copyFreeRoll = false;
  /** The board's dice. */
  _shaizi = 0;
  _copyIsQuickMode = false;
  /** 1 when the board's battle is one against a boss or of an event. */
  _curcopyBattleType: number | null = null;
  _isAllMonsterDie = false;
  /** What the thief asked for, and whether the battle against him was lost. */
  _daozeLoseValue = 0;
  _daozeLoseResult = false;
  /** The chapter of the stage map, and whether its details were open. */
  _curCopyCap = 0;
  _isInCopyDetail = false;
  /** The chapter's stars before the battle. */
  _curOldStarCount = { curCap: 0, StarCount: 0 };
  _curBattleId = 0;
  /** Tries of the tower that were bought. */
  _buyCount = 0;

  // ---------------------------------------------------------------------------------------------------------
  // Where screens open and where they lead back to

  /** The main screen last entered: 2 draw, 3 home, 5 monsters, 6 adventure, 7 legion, 8 arena. */
  _shopScene = 0;
  /**
   * Where the draw and the older monster screen return to: 1 adventure, 2 radar, 3 a friend's home, 5 tower,
   * 6 arena, 7 world boss. With type 0, the only one in use, they return home.
   */
  _losebgType = 0;
  _losebgScene = 0;
  _goToShopData = { type: 1, page: 1 };
  /** The tab that the next ranking or friends screen opens with. */
  _scene_page = 1;
  _actCenterIndex: number | null = null;
  _actPage = 0;
  _go_jjc_Blade = false;
  /** The chapter of the story tasks. */
  _currentSessionId: number | null = null;
  _zhudiBossPos?: Point;
  _EvolutionSKillData: EvolutionNode | null = null;

  // ---------------------------------------------------------------------------------------------------------
  // The battle that is about to begin

  _BattleType: number | null = null;
  /** 1: physical attackers of the own side do no damage; 2: magic ones. */
  _battleBuffValue = 0;
  /** Ids of the own units, and of the enemy's units by wave. */
  _attackids: number[] = [];
  _emenyKids: number[][] = [];
  /** The units of both sides by id. */
  _MonsterDatas: (BattleMonsterData | undefined)[] | null = null;
  _defendInfo: DefenderInfo | null = null;
  /** The whole battle record when it names the attacker. */
  _attackInfo: BattleData | null = null;
  _savedEnergy: number | null = null;
  /** Relic skills of the own and of the defending side. */
  _holySkills: number[] = [];
  _dholySkills: number[] = [];
  /** A battle of the developer console was set up, and what the console asked for. */
  _isInBattleTest = false;
  _tmpTestData: string[] | null = null;
  _tmpTestTotemData: string[] | null = null;

  // ---------------------------------------------------------------------------------------------------------
  // The way from scene to scene

  /** What the loading panel asked the server for the new scene. */
  _sceneNetData: GameReplies[2001 | 2002 | 2010 | 2011 | 2168 | 2260] | null = null;
  /** Where back buttons lead, the oldest first. */
  _gobackSceneName: SceneName[] = ['Home_tribal_scene'];
}

/** What the game remembers during a run, whoever plays. */
class GameState extends PlayerState {
  // ---------------------------------------------------------------------------------------------------------
  // Session

  _isLogin = false;
  _UserId?: number;
  _ServerId?: number;
  _languageType: LanguageType | null = null;
  /** The client kind: 1001 browsers and mini games, 2001 the phone app. `getSelectServer` finds it out. */
  _selectServer = 1002;
  /** Server time minus device time in seconds; fixed by the first player record of the run. */
  _server_difference_Time?: number;
  _battleSpeed: UserSpeed | null = null;
  /** Attributes and growth of monsters and totems come in hundredths. */
  readonly _upLevelAtt = 100;

  // ---------------------------------------------------------------------------------------------------------
  // Sound: 1 is off

  _openMusic = 0;
  private storedEffects?: number;
  get _openMusicEffect(): number {
    this.storedEffects ??= Number(store.get('choose2'));
    return this.storedEffects;
  }
  set _openMusicEffect(off: number) {
    this.storedEffects = off;
  }
  _currenPlayerAudio: SoundClip | null = null;

  // ---------------------------------------------------------------------------------------------------------
  // Scene switch

  _nextScene?: SceneName | null;
  onSceneLoadSuc?: (() => void) | null;
  /** Load times in seconds that were not reported yet. */
  _loadingTime: { Des: string; Time: number }[] = [];
  /** When the game last went to the background, in milliseconds. */
  _tmpTime?: number;
}

export const state = new GameState();
atLogin(() => Object.assign(state, new PlayerState()));

/** 0 simplified Chinese, 1 traditional Chinese, 2 English. */
export type LanguageType = 0 | 1 | 2;

/** A building of the town with the values of its level. One that is not built yet has only the first five. */
export interface BuildingEntry {
  /** Its type. */
  id: number;
  stage: number;
  level: number;
  xzLevel?: number;
  name?: string;
  limitLevel?: number;
  type?: number;
  sun?: number;
  time?: number;
  maxitem?: number;
  store?: number;
  /** Key of its row in `MainCityData`. */
  biaoNum?: number;
  speed?: number;
}

/** What the radar has found. Without `Items` it has not searched yet. */
export interface CaptureState {
  Items?: RivalRecord[];
  CurPrison?: number;
  LeftCount?: number;
  MaxCount?: number;
}

/** A node on a monster's path of evolution that the player has tapped. */
export interface EvolutionNode {
  skillData: DnaNode;
  /** Its place on the page: 1 to 4, 5 for the big one. */
  Type: number;
  info: PetRecord;
  /** Where it lies in the world, and on which side of it there is room for a tip: 0 right, 1 left. */
  place: Point;
  lefyOrRigth: number;
}

export interface DefenderInfo {
  Level: number;
  Name: string;
  HeadId: number;
  HeadPic: string | null;
}

/** A monster in battle: its row with the values of this battle written over it. */
export interface BattleMonsterData extends MonsterRow {
  MonsterId: number;
  level: number;
  curhp: number;
  /** Percent. */
  damagereduction: number;
  totemlist: number[];
  /** `attackheightype` as the table has it. */
  _attackheightype: number;
}

/** The battle speed that a user of this device has chosen. */
export interface UserSpeed {
  userId: number;
  speed: number;
}
