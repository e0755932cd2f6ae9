import { fate } from '../fate';
import { neighbours } from '../neighbours';
import { allRows } from '../rows';
import type { Player } from '../state';
import { neighbourRecord, type Viewer } from './neighbours';
import { playersAround } from './people';
import { powerOf } from './power';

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
    .map(({ id }) => ({ id, score: neighbourScore(viewer, id, board) }));
  return [...players, ...others].sort((one, other) => other.score - one.score || one.id - other.id);
}

/** From 1 on. */
export function rankIn(viewer: Viewer, board: Board): number {
  return ranking(viewer, board).findIndex(({ id }) => id === viewer.player.id) + 1;
}

export function scoreOf(player: Player, board: Board): number {
  const { monsters, buildings, research } = powerOf(player);
  const { person, stages } = player;
  const scores: Record<Board, number> = {
    power: monsters + buildings + research,
    level: person.Level,
    flowers: person.Flower,
    adventure: Object.keys(stages.stars).length,
    mainCity: buildings,
    research,
  };
  return scores[board];
}

/** Each has what players of his level usually have, more of the one and less of the other. */
function neighbourScore(viewer: Viewer, id: number, board: Board): number {
  const { Level = 1, RivalCE = 0 } = neighbourRecord(viewer, id) ?? {};
  const zeal = (what: string): number => 0.75 + 0.5 * fate('zeal', what, id);
  const town = Math.round(zeal('mainCity') * usualTown(Level));
  const research = Math.round((zeal('research') * Level ** 3) / 40);
  const scores: Record<Board, number> = {
    power: RivalCE + town + research,
    level: Level,
    flowers: 9 * Math.floor(40 * fate('flowers', id)),
    adventure: Math.round(zeal('adventure') * 2.5 * Level),
    mainCity: town,
    research,
  };
  return scores[board];
}

/** The power of a town whose buildings have come half as far as its chief. */
function usualTown(level: number): number {
  const height = Math.max(1, Math.round(0.45 * level));
  const rows = allRows('MainCityData').filter((row) => row.level === height);
  return rows.reduce((sum, { CE }) => sum + CE, 0);
}
