import { isSameTile } from '../../src/engine/tiles/hexes';
import { type Gatherer, type MinesItems, Side } from '../../src/legion/ground/records';
import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import { type Neighbour, neighbours } from '../neighbours';
import { constant } from '../rows';
import type { Player, State } from '../state';
import { sideOf } from './ground-company';
import { groundOf } from './ground-land';
import { contentOf, dig, findMine, type Mine } from './ground-mines';
import type { Tile } from './ground-sites';
import { isAway } from './ground-walkers';
import { legionWith } from './memberships';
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
  /** Of the whole team, where it is attacked. */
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

/** Somebody who works in a mine. Players have a team there. */
interface Worker {
  id: number;
  trip?: Trip;
}

/** Neighbours keep away from a mine in which a player works who is their enemy. */
export function workersAt(call: PlayerCall, mine: Tile, ground: number): Worker[] {
  const { state } = call;
  const teams = tripsTo([call.player, ...playersAround(call)], ground, mine);
  const players = teams.map(({ owner, trip }) => ({ id: owner.id, trip }));
  const isWelcome = ({ id }: Neighbour) =>
    teams.every(({ owner }) => sideOf({ state, player: owner }, id) !== Side.enemy);
  return [...players, ...neighboursAt(call, mine, ground).filter(isWelcome)].slice(0, roomInMine);
}

/** A neighbour takes half of his monsters to a mine. */
export function powerAtWork(call: PlayerCall, { id, trip }: Worker): number {
  return trip ? trip.power : Math.round(defensivePower(call, id) / 2);
}

/** Who works in a mine, as it tells. */
export function gatherersAt(call: PlayerCall, mine: Tile, ground: number): Gatherer[] {
  return workersAt(call, mine, ground).map((worker) => {
    const { Name, Level, AbbName, HeadId, HeadPic } = personRecord(call, worker.id);
    const CE = powerAtWork(call, worker);
    const ProductLimit = worker.trip?.amount ?? 500 + 50 * Level;
    const CurProduct = worker.trip
      ? gatheredBy(worker.trip, call.time)
      : Math.floor((ProductLimit * (call.time % shift)) / shift);
    return { Name, Level, CE, AbbName, CurProduct, ProductLimit, HeadId, HeadPic };
  });
}

/** A team that is out, and whose it is. */
interface Outing {
  owner: Player;
  team: Team;
  trip: Trip;
}

export function outingsOf(owners: readonly Player[]): Outing[] {
  return owners.flatMap((owner) =>
    owner.gatherTeams.flatMap((team) => (team.trip ? [{ owner, team, trip: team.trip }] : [])),
  );
}

/** Those to the mine on a tile. */
export function tripsTo(owners: readonly Player[], ground: number, mine: Tile): Outing[] {
  return outingsOf(owners).filter(({ trip }) => trip.ground === ground && isSameTile(trip, mine));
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
function neighboursAt(call: PlayerCall, { x, y }: Tile, ground: number): Neighbour[] {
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
