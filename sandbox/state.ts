import type { ChatMessage, SessionRecord } from '../src/core/records';
import type { Account } from './features/accounts';
import { type Bag, newBag } from './features/bag';
import { type Monsters, newMonsters } from './features/monsters';
import { newPerson, type Person } from './features/person';
import type { Order } from './features/purchases';
import { newTown, type Town } from './features/town';
import { newTutorial, type Tutorial } from './features/tutorial';

/** All that the servers remember: plain data, kept as one JSON text. */
export interface State {
  /** Ids for whatever needs one, never given twice. */
  lastId: number;
  accounts: Account[];
  players: Player[];
  sessions: { login: SessionRecord[]; game: SessionRecord[]; chat: SessionRecord[] };
  orders: Order[];
  messages: PostedMessage[];
}

/** One account's tribe on one game server. Each feature keeps its own part. */
export interface Player {
  /** The `UserId` of the game and the chat server. */
  id: number;
  accountId: number;
  serverId: number;
  person: Person;
  tutorial: Tutorial;
  town: Town;
  monsters: Monsters;
  bag: Bag;
  /** The last chat message that the player has fetched. */
  lastMessage: number;
}

export interface PostedMessage extends ChatMessage {
  serverId: number;
}

export function newState(): State {
  return {
    lastId: 1000,
    accounts: [],
    players: [],
    sessions: { login: [], game: [], chat: [] },
    orders: [],
    messages: [],
  };
}

export function newPlayer(id: number, accountId: number, serverId: number): Player {
  return {
    id,
    accountId,
    serverId,
    person: newPerson(),
    tutorial: newTutorial(),
    town: newTown(),
    monsters: newMonsters(),
    bag: newBag(),
    lastMessage: 0,
  };
}

/** Reads a kept state. What it does not know yet, because something is newer, begins as for a new player. */
export function readState(text: string): State {
  const kept: State = JSON.parse(text);
  return { ...newState(), ...kept, players: kept.players.map(completed) };
}

function completed(kept: Player): Player {
  const player = newPlayer(kept.id, kept.accountId, kept.serverId);
  for (const [name, fresh] of Object.entries(player)) {
    const own = Reflect.get(kept, name) ?? fresh;
    Reflect.set(player, name, typeof fresh === 'object' ? { ...fresh, ...own } : own);
  }
  return player;
}
