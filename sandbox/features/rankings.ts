import type { RankingEntry, RankingReply } from '../../src/rankings/records';
import type { GameHandlers } from '../handlers';
import { type Neighbour, neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { flowersOf } from './flowers';
import { findFriend } from './friendships';
import { levelOf, neighbourPower, type Viewer, zealOf } from './neighbours';
import { adventurerOf, personRecord, playersAround } from './people';
import { powerOf, totalPower } from './power';

/** What players and neighbours are ranked by. */
export type Board = 'power' | 'level' | 'flowers' | 'adventure' | 'mainCity' | 'research';

export interface Ranked {
  /** The player's or the neighbour's. */
  id: number;
  score: number;
}

/** Whoever is further down finds only his own place. */
const placesShown = 50;

/** By the numbers of the leaderboards' pages. */
const pages: Partial<Record<number, [Board, all: keyof RankingReply, own: keyof RankingReply]>> = {
  1: ['power', 'CEItems', 'UserCE'],
  2: ['level', 'LevelItems', 'UserLevel'],
  3: ['flowers', 'FlowerItems', 'UserFlower'],
};

export const game: GameHandlers = {
  /** The ranking of the page `Id`. */
  2075: (call): RankingReply => {
    const page = pages[call.fields.number('Id')];
    if (!page) throw new Refusal('功能还未开启');
    const [board, all, own] = page;
    const ranked = ranking(call, board).map(({ id }, index) => ({ id, rank: index + 1 }));
    const entries = (some: typeof ranked) => some.map(({ id, rank }) => rankingEntry(call, id, rank));
    return {
      [all]: entries(ranked.slice(0, placesShown)),
      [own]: entries(ranked.filter(({ id }) => id === call.player.id)),
    };
  },
};

function rankingEntry(viewer: Viewer, id: number, rank: number): RankingEntry {
  const { Name, Level, RivalCE, HeadId, HeadPic } = personRecord(viewer, id);
  const player = findPlayer(viewer.state, id);
  return {
    Id: rank,
    // Some servers write the number in the one field, some in the other.
    Userid: 0,
    UserId: id,
    NickName: Name,
    Level,
    CE: RivalCE,
    Flower: player?.person.Flower ?? neighbourFlowers(viewer, id),
    HeadId,
    HeadPic,
    AdvenId: adventurerOf(viewer.state, id),
  };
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
    flowers: neighbourFlowers(viewer, id),
    adventure: Math.round(zealOf(id, 'adventure') * 2.5 * level),
    mainCity: power.buildings,
    research: power.research,
  };
  return scores[board];
}

function neighbourFlowers({ player }: Viewer, id: number): number {
  return flowersOf(findFriend(player, id) ?? { id, flowers: 0 });
}
