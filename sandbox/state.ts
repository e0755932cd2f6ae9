import type { SessionRecord } from '../src/core/records';
import { features } from './features';

/**
 * All that the servers remember: plain data, kept as one JSON text. Each feature adds its own part of it, and of every
 * player: it declares the part here (`declare module '../state'`) and begins it with `newState` and `newPlayer`.
 */
export interface State {
  /** Ids for whatever needs one, never given twice. */
  lastId: number;
  players: Player[];
  sessions: { login: SessionRecord[]; game: SessionRecord[]; chat: SessionRecord[] };
  /** The latest moment that the world has seen, and by how many seconds its time is ahead of the machine's clock. */
  clock: { latest: number; ahead: number };
}

/** One account's tribe on one game server. */
export interface Player {
  /** The `UserId` of the game and the chat server. */
  id: number;
  accountId: number;
  serverId: number;
}

export function newState(): State {
  const state = {
    lastId: 1000,
    players: [],
    sessions: { login: [], game: [], chat: [] },
    clock: { latest: 0, ahead: 0 },
  };
  return Object.assign(state, ...features.map((feature) => feature.newState?.()));
}

function newPlayer(id: number, accountId: number, serverId: number): Player {
  return Object.assign({ id, accountId, serverId }, ...features.map((feature) => feature.newPlayer?.()));
}

/** A new player, without a role. */
export function addPlayer(state: State, accountId: number, serverId: number): Player {
  const player = newPlayer(++state.lastId, accountId, serverId);
  state.players.push(player);
  return player;
}

/** Reads a kept state. What it does not know yet, because something is newer, begins as for a new player. */
export function readState(text: string): State {
  const kept: State = JSON.parse(text);
  const players = kept.players.map((player) =>
    completed(newPlayer(player.id, player.accountId, player.serverId), player),
  );
  return { ...completed(newState(), kept), players };
}

function completed<Whole extends State | Player>(fresh: Whole, kept: Whole): Whole {
  for (const [name, part] of Object.entries(fresh)) {
    const own = Reflect.get(kept, name) ?? part;
    Reflect.set(fresh, name, isRecord(part) ? { ...part, ...own } : own);
  }
  return fresh;
}

function isRecord(part: unknown): part is object {
  return typeof part === 'object' && part !== null && !Array.isArray(part);
}
