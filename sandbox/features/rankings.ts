import { fate } from '../fate';
import { type Neighbour, neighbours } from '../neighbours';
import type { Player } from '../state';
import { levelOf, neighbourPower, type Viewer, zealOf } from './neighbours';
import { playersAround } from './people';
import { powerOf, totalPower } from './power';

/** What players and neighbours are ranked by. */
export type Board = 'power' | 'level' | 'flowers' | 'adventure' | 'mainCity' | 'research';

export interface Ranked {
  /** The player's or the neighbour's. */
  id: number;
  score: number;
}

/** Everybody whom a player can meet, and himself, the best first. */
export function ranking(viewer: Viewer, board: Board): Ranked[] {
  const players = [viewer.player, ...playersAround(viewer)].map((player) => ({
    id: player.id,
    score: scoreOf(player, board),
  }));
  const others = neighbours
    .filter(({ isGone }) => !isGone)
    .map((neighbour) => ({ id: neighbour.id, score: neighbourScore(viewer, neighbour, board) }));
  return [...players, ...others].sort((one, other) => other.score - one.score || one.id - other.id);
}

/** From 1 on. */
export function rankIn(viewer: Viewer, board: Board): number {
  return ranking(viewer, board).findIndex(({ id }) => id === viewer.player.id) + 1;
}

export function scoreOf(player: Player, board: Board): number {
  const power = powerOf(player);
  const { person, stages } = player;
  const scores: Record<Board, number> = {
    power: totalPower(power),
    level: person.Level,
    flowers: person.Flower,
    adventure: Object.keys(stages.stars).length,
    mainCity: power.buildings,
    research: power.research,
  };
  return scores[board];
}

function neighbourScore(viewer: Viewer, neighbour: Neighbour, board: Board): number {
  const { id } = neighbour;
  const level = levelOf(neighbour, viewer.player);
  const power = neighbourPower(viewer, id);
  const scores: Record<Board, number> = {
    power: totalPower(power),
    level,
    flowers: 9 * Math.floor(40 * fate('flowers', id)),
    adventure: Math.round(zealOf(id, 'adventure') * 2.5 * level),
    mainCity: power.buildings,
    research: power.research,
  };
  return scores[board];
}
