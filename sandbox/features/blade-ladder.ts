import type { BattleUnitData, PetRecord, RivalRecord } from '../../src/core/records';
import { fate } from '../fate';
import { type Neighbour, neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { battleUnit } from './monsters';
import { findNeighbour, neighbourShare, teamAt, type Viewer } from './neighbours';
import { personRecord } from './people';
import { savedTeam, teamUnits } from './teams';

/*
 * The places of the blade arena. Neighbours and players hold them; whoever beats somebody ahead of him takes his place,
 * and all between them go down by one. Neighbours fight for theirs all day long.
 */

declare module '../state' {
  interface State {
    /** By game server. */
    bladeLadders: Record<number, Ladder>;
  }
  interface Player {
    blade: {
      /** The monsters that defend the player's place. */
      defenders: number[];
      /** The best place that he has ever had; 0 before his first visit. */
      best: number;
      /** Victories in a row. */
      streak: number;
      /** The newest first. */
      fights: BladeFight[];
    };
  }
}

interface Ladder {
  /** Who holds the places, the first one first. */
  order: number[];
  /** What happens until then has happened. */
  turn: number;
}

/** A fight of a player, as he looks at it. */
export interface BladeFight {
  rival: number;
  isWon: boolean;
  /** By how many places he has moved. */
  places: number;
}

export const newState = (): Pick<State, 'bladeLadders'> => ({ bladeLadders: {} });

export const newPlayer = (): Pick<Player, 'blade'> => ({
  blade: { defenders: [], best: 0, streak: 0, fights: [] },
});

const fightsKept = 30;

/** Every two hours some neighbours fight. After a long silence only the last days count. */
const turn = 2 * 3600;
const turnsKept = 36;
const fightsInTurn = 3;

/** From 1 on; 0 before the player's first visit. */
export function placeOf(viewer: Viewer, id = viewer.player.id): number {
  return ladderOf(viewer).order.indexOf(id) + 1;
}

/** Who holds the places, the first one first. */
export function bladeRanking(viewer: Viewer): readonly number[] {
  return ladderOf(viewer).order;
}

/** A newcomer gets the last place. */
export function join(viewer: Viewer): void {
  const { order } = ladderOf(viewer);
  const { player } = viewer;
  if (!order.includes(player.id)) order.push(player.id);
  player.blade.best ||= order.length;
}

/** Those right ahead of the player, and one behind him. The first one sees who comes after him. */
export function rivalsAround(viewer: Viewer): number[] {
  const { order } = ladderOf(viewer);
  const place = placeOf(viewer);
  const from = Math.max(0, Math.min(place - 4, order.length - rivalsShown - 1));
  return order.filter((id) => id !== viewer.player.id).slice(from, from + rivalsShown);
}

const rivalsShown = 4;

/** Somebody has won a fight. Returns by how many places he has gone up: none where the loser stood behind him. */
export function climb(viewer: Viewer, winner: number, loser: number): number {
  const { order } = ladderOf(viewer);
  const [from, to] = [order.indexOf(winner), order.indexOf(loser)];
  if (to < 0 || to > from) return 0;
  order.splice(from, 1);
  order.splice(to, 0, winner);
  const player = findPlayer(viewer.state, winner);
  if (player) player.blade.best = Math.min(player.blade.best, to + 1);
  return from - to;
}

export function fileFight({ blade }: Player, fight: BladeFight): void {
  blade.fights = [fight, ...blade.fights].slice(0, fightsKept);
}

// Who they are

/** Somebody with the team that he has in this arena. */
export function bladeRecord(viewer: Viewer, id: number): RivalRecord {
  const pets = teamOf(viewer, id);
  return {
    ...personRecord(viewer, id),
    RivalCE: bladePower(viewer, id),
    pets: pets.map(({ MonsterId, Star, Level }) => ({ MonsterId, Star, Level })),
  };
}

export function bladePower(viewer: Viewer, id: number): number {
  return teamOf(viewer, id).reduce((sum, { CE }) => sum + CE, 0);
}

export function bladeUnits(viewer: Viewer, id: number): BattleUnitData[] {
  const player = findPlayer(viewer.state, id);
  const team = teamOf(viewer, id);
  return player ? teamUnits(player, team) : team.map(battleUnit);
}

export function defendersOf(player: Player): PetRecord[] {
  return savedTeam(player, player.blade.defenders);
}

function teamOf(viewer: Viewer, id: number): PetRecord[] {
  const player = findPlayer(viewer.state, id);
  if (player) return defendersOf(player);
  const neighbour = findNeighbour(id);
  if (!neighbour) throw new Refusal('玩家不存在');
  return teamAt(neighbour, teamLevel(neighbour));
}

/**
 * The teams of neighbours don't keep up with the player here: he has left the weakest behind on his first day, and
 * reaches the strongest after ten.
 */
function teamLevel(neighbour: Neighbour): number {
  return Math.round(3 + 77 * neighbourShare(neighbour) ** 1.6);
}

// As time passes

function ladderOf(viewer: Viewer): Ladder {
  const { state, player, time } = viewer;
  const now = Math.floor(time / turn);
  state.bladeLadders[player.serverId] ??= { order: byStrength(), turn: now };
  const ladder = state.bladeLadders[player.serverId]!;
  const last = Math.max(ladder.turn, now - turnsKept);
  ladder.turn = now;
  for (let next = last + 1; next <= now; next += 1) passTurn(viewer, ladder, next);
  return ladder;
}

function byStrength(): number[] {
  return neighbours
    .filter(({ isGone }) => !isGone)
    .toSorted((one, other) => neighbourShare(other) - neighbourShare(one))
    .map(({ id }) => id);
}

function passTurn(viewer: Viewer, { order }: Ladder, turn: number): void {
  for (let fight = 0; fight < fightsInTurn; fight += 1) {
    const place = 1 + Math.floor(fate('blade', turn, fight) * (order.length - 1));
    const [defender, challenger] = [order[place - 1]!, order[place]!];
    // Players fight for themselves.
    if (!findNeighbour(challenger)) continue;
    const luck = 0.8 + 0.4 * fate('blade', turn, fight, 'luck');
    // Nobody stays first for ever: there is always somebody left to be challenged.
    const isLost = place === 1 || luck * bladePower(viewer, challenger) > bladePower(viewer, defender);
    const places = isLost ? -climb(viewer, challenger, defender) : 0;
    const player = findPlayer(viewer.state, defender);
    if (player) fileFight(player, { rival: challenger, isWon: !isLost, places });
  }
}
