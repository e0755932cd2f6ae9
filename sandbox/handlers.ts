import type { ChatReplies, GameReplies, LoginReplies, RedItems } from '../src/core/records';
import type { WarMapItem } from '../src/legion/ground/records';
import type { GroupBasicData } from '../src/legion/records';
import type { ActivityOffer } from './features/activities';
import type { Product } from './features/purchases';
import type { Fields, Sessions } from './protocol';
import type { Player, State } from './state';
import type { Counts } from './task-kinds';

/** What a file of the folder `features` can export. */
export interface Feature {
  login?: LoginHandlers;
  game?: GameHandlers;
  chat?: ChatHandlers;
  gameEntry?: GameEntryHandlers;
  chatEntry?: ChatEntryHandlers;
  /** What it keeps of every player and of the world, as it begins. Both types can be added to: see `state.ts`. */
  newPlayer?(): Partial<Player>;
  newState?(): Partial<State>;
  /** Brings a player up to the present. Runs before each of the player's requests. */
  letTimePass?(player: Player, time: number, state: State, language?: string): void;
  /** The activities that it offers. */
  activities?: ActivityOffer[];
  /** What waits for the player there, as the red dots tell it. */
  redDots?(call: PlayerCall): Partial<RedItems>;
  /** The same for the buttons of his legion's home. They light up what leads there, too. */
  legionDots?(call: PlayerCall): Partial<Pick<GroupBasicData, 'ApplyRed' | 'TecRed' | 'HelpRed'>>;
  /** What it puts on the war map, on the ground where the player is. */
  groundThings?(call: PlayerCall): WarMapItem[];
  /** What it sells for real money. */
  products?(call: PlayerCall): Product[];
  /** What its requests count as towards tasks, once they are carried out. */
  deeds?: DeedCounters;
  /** Hears of each request that the game server has carried out for a player. */
  hear?(call: PlayerCall, action: number): void;
  /** Gives the developers' tribe what they need to try it out. Runs once, in the order of the files' names. */
  equip?(state: State, player: Player): void;
}

/** What every handler gets. */
export interface Call {
  /** Its number at the client, which stays the same when that sends it again. */
  MsgId: number;
  fields: Fields;
  state: State;
  sessions: { login: Sessions; game: Sessions; chat: Sessions };
  /** Server time in whole seconds. */
  time: number;
  /** From 0 up to, not including, 1. */
  random(): number;
  /** Scheme and host at which the client finds this world. */
  origin: string;
  /** The player's, where the client tells. */
  language: string | undefined;
  developer: boolean;
  /** Makes a player without a role. */
  addPlayer(accountId: number, serverId: number): Player;
}

/** A call of somebody who has entered the game server. */
export interface PlayerCall extends Call {
  player: Player;
}

/** Handlers by ActionId. One returns the reply's `Data` or throws a `Refusal`, before it has changed anything. */
type Handlers<Replies, Kind> = { [Action in keyof Replies]?: (call: Kind) => Replies[Action] };

export type LoginHandlers = Handlers<LoginReplies, Call>;
export type GameHandlers = Handlers<GameReplies, PlayerCall>;
export type ChatHandlers = Handlers<ChatReplies, PlayerCall>;

/** Counters by ActionId. */
export type DeedCounters = { [action: number]: (fields: Fields) => Counts };

/** Actions that open a session and so cannot ask for one. */
export type GameEntryHandlers = Handlers<GameReplies, Call>;
export type ChatEntryHandlers = Handlers<ChatReplies, Call>;
