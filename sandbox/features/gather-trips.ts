import type { Gatherer, MinesItems } from '../../src/legion/ground/records';
import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import { type Neighbour, neighbours } from '../neighbours';
import { constant } from '../rows';
import type { Player, State } from '../state';
import { groundOf } from './ground-land';
import { contentOf, dig, findMine, type Mine } from './ground-mines';
import type { Tile } from './ground-sites';
import { isAway } from './ground-walkers';
import { legionWith } from './memberships';
import { levelOf } from './neighbours';
import { defensivePower, personRecord, playersAround } from './people';
import { bonusOf } from './techs';

/* Who works in the mines of the war map, and how fast. The rules of the teams stand in `gatherers.ts`. */

declare module '../state' {
  interface Player {
    /** Once a team has opened, it stays. */
    gatherTeams: Team[];
  }
}

export interface Team {
  id: number;
  /** What the player has named it. */
  name: string;
  /** The ids of its monsters, by their places. */
  pets: number[];
  trip: Trip | null;
}

/** The work of a team in a mine. */
export interface Trip {
  /** The legion on whose ground it is, and the tile there. */
  ground: number;
  x: number;
  y: number;
  start: number;
  end: number;
  /** In an hour, and what company adds to it. */
  speed: number;
  speedAdd: number;
  /** What it brings home at its end, and what of it has left the mine already. */
  amount: number;
  dug: number;
  /** Of the whole team. */
  power: number;
}

/** Who finds room in a mine. */
export const roomInMine = 5;

/** How much a team has gathered up to now. */
export function gatheredBy({ start, speed, speedAdd, amount }: Trip, time: number): number {
  return Math.min(amount, Math.floor(((speed + speedAdd) * Math.max(0, time - start)) / 3600));
}

/** Takes out of the mine what a team has gathered since the last time. */
export function digOn(state: State, trip: Trip, time: number): void {
  const mine = findMine(trip.ground, trip);
  const amount = gatheredBy(trip, time);
  if (mine && amount > trip.dug) dig(state, trip.ground, mine, time, amount - trip.dug);
  trip.dug = amount;
}

/** What a mine holds that no team has been promised yet. */
export function unclaimedIn({ state, time }: PlayerCall, ground: number, mine: Mine): number {
  const claimed = tripsTo(state.players, ground, mine).reduce(
    (sum, { trip }) => sum + trip.amount - trip.dug,
    0,
  );
  return contentOf(state, ground, mine, time) - claimed;
}

/** A mine as a player sees it who could send a team there. */
export function mineRecord(call: PlayerCall, mine: Mine, ground = groundOf(call.player)): MinesItems {
  const { state, player, time } = call;
  const Items = gatherersAt(call, mine, ground);
  const ends = tripsTo([player], ground, mine).map(({ trip }) => trip.end);
  return {
    TypeId: mine.kind,
    Level: mine.level,
    Product: contentOf(state, ground, mine, time),
    Speed: speedOf(player, mine),
    SpeedAdd: companyBonus(Items),
    LeftTimeStamp: ends.length > 0 ? Math.min(...ends) : 0,
    Items,
  };
}

/** How much all players' teams take out of a mine in an hour. */
export function drainOf({ players }: State, ground: number, mine: Mine): number {
  return tripsTo(players, ground, mine).reduce((sum, { trip }) => sum + trip.speed + trip.speedAdd, 0);
}

export function speedOf(player: Player, { speed }: Mine): number {
  return Math.round(speed * (1 + bonusOf(player, 'gathering')));
}

/** Nobody works as fast alone. */
export function companyBonus(others: readonly unknown[]): number {
  return others.length > 0 ? Number(constant('caijixiaolvdizeng')) : 0;
}

/** Players and neighbours who work in a mine. */
export function gatherersAt(call: PlayerCall, mine: Mine, ground: number): Gatherer[] {
  const { player, time } = call;
  const players = tripsTo([player, ...playersAround(call)], ground, mine).map(({ owner, trip }) =>
    gatherer(call, owner.id, trip.power, gatheredBy(trip, time), trip.amount),
  );
  const others = neighboursAt(call, mine, ground).map((neighbour) => neighbourAtWork(call, neighbour));
  return [...players, ...others].slice(0, roomInMine);
}

function tripsTo(owners: readonly Player[], ground: number, { x, y }: Mine): { owner: Player; trip: Trip }[] {
  return owners.flatMap((owner) =>
    owner.gatherTeams.flatMap(({ trip }) =>
      trip && trip.ground === ground && trip.x === x && trip.y === y ? [{ owner, trip }] : [],
    ),
  );
}

/** So long a neighbour stays in a mine, and how likely one of the legion is to be there. */
const shift = 2400;
const zeal = 0.12;
/** They leave room for the player. */
const mostNeighbours = 2;

/** How often a mine is held by others than the ground's legion. Those near the city are safe from them. */
const greed = 0.25;
const safeLevel = 3;

/** The neighbours who work in a mine, unless they were driven away: all of the ground's legion, or all strangers. */
export function neighboursAt(call: PlayerCall, { x, y }: Tile, ground: number): Neighbour[] {
  const turn = Math.floor(call.time / shift);
  const isSafe = (findMine(ground, { x, y })?.level ?? 0) <= safeLevel;
  const isRaided = !isSafe && fate('raid', ground, x, y, turn) < greed;
  const isMeant = (id: number) => {
    const legion = legionWith(call, id);
    return legion !== undefined && (legion.id === ground) !== isRaided;
  };
  return neighbours
    .filter(({ id, isGone }) => !isGone && isMeant(id))
    .filter(({ id }) => fate('gatherer', ground, x, y, turn, id) < zeal)
    .slice(0, mostNeighbours)
    .filter(({ id }) => !isAway(call, ground, id));
}

/** A neighbour takes half of his monsters to a mine. */
export function powerAtWork(call: PlayerCall, id: number): number {
  return Math.round(defensivePower(call, id) / 2);
}

function neighbourAtWork(call: PlayerCall, neighbour: Neighbour): Gatherer {
  const limit = 500 + 50 * levelOf(neighbour, call.player);
  const amount = Math.floor((limit * (call.time % shift)) / shift);
  return gatherer(call, neighbour.id, powerAtWork(call, neighbour.id), amount, limit);
}

function gatherer(
  call: PlayerCall,
  id: number,
  CE: number,
  CurProduct: number,
  ProductLimit: number,
): Gatherer {
  const { Name, Level, AbbName, HeadId, HeadPic } = personRecord(call, id);
  return { Name, Level, CE, AbbName, CurProduct, ProductLimit, HeadId, HeadPic };
}
