import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import { Side, Thing, type WarMapItem, type WarMapState } from '../../src/legion/ground/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import { tilesWith } from '../resources/maps/legion-ground';
import type { Player } from '../state';
import { features } from '.';
import { drainOf, workersAt } from './gather-trips';
import { campAt } from './ground-camps';
import { campOf, sideOf } from './ground-company';
import { leaderAt } from './ground-groups';
import { healAll, teamHealth } from './ground-health';
import { findSite, groundOf, playersOn, presentSites } from './ground-land';
import { contentOf, mineOf } from './ground-mines';
import {
  isSolid,
  journeyStart,
  nameOf,
  roomNear,
  type Site,
  sitesOf,
  startTile,
  staysOpen,
  type Tile,
} from './ground-sites';
import { walkersOn } from './ground-walkers';
import { legionName, legionOf } from './memberships';
import { findNeighbour, levelOf } from './neighbours';
import { adventurerOf, nameOf as nameOfPerson } from './people';
import { playerRecord } from './person';

/*
 * The legions' war map, as a player sees it. Other features put something on it with `groundThings`.
 */

declare module '../state' {
  interface Player {
    /** Where he is on the war map. */
    journey: {
      /** The legion on whose ground he is, 0 for his own. */
      ground: number;
      x: number;
      y: number;
      /** The camp that he has joined there: the id of its host, or 0 for a legion's. Else null. See `campOf`. */
      camp: number | null;
    };
  }
}

const bossTiles = tilesWith('Bb');

export const newPlayer = (): Pick<Player, 'journey'> => ({
  journey: { ...journeyStart },
});

export const game: GameHandlers = {
  /** What the player sees of the map. */
  2179: (call) => mapState(call),

  /** Goes a step. */
  2180: (call) => {
    const tile = nearTile(call);
    if (thingAt(call, tile.x, tile.y) || !isFree(call, tile)) throw new Refusal('那里过不去');
    moveTo(call.player, tile);
    return { X: tile.x, Y: tile.y };
  },

  /** Goes back to the city, where all get well. */
  2208: (call) => {
    legionOf(call);
    goHome(call);
    healAll(call.player);
    return mapState(call);
  },
};

function mapState(call: PlayerCall): WarMapState {
  const { player, language, time } = call;
  const legion = legionOf(call);
  const { x, y } = player.journey;
  return {
    X: x,
    Y: y,
    Items: thingsAround(call),
    UserHp: Math.round(100 * teamHealth(player)),
    AbbName: wordsIn(language, legion.short),
    NickName: player.person.NickName,
    Player: playerRecord(player, time),
  };
}

/** Puts the player on a tile of the ground where he is. */
export function moveTo({ journey }: Player, { x, y }: Tile): void {
  Object.assign(journey, { x, y, camp: null });
}

/**
 * Puts the player at his own city. Where somebody of another legion holds its gate he stands beside it: nobody attacks a
 * place on which a member of his own legion stands.
 */
export function goHome(call: Pick<PlayerCall, 'state' | 'player'>): void {
  const { state, player } = call;
  Object.assign(player.journey, journeyStart);
  const isHeld = playersOn(state, groundOf(player), startTile).some(
    ({ id }) => sideOf(call, id) !== Side.own,
  );
  if (isHeld) makeRoom(call);
}

/** Who has come to a ground stands beside what is there. */
export function makeRoom({ state, player }: Pick<PlayerCall, 'state' | 'player'>): void {
  const ground = groundOf(player);
  const sites = new Set(sitesOf(ground).map(nameOf));
  const isTaken = (tile: Tile) =>
    sites.has(nameOf(tile)) || playersOn(state, ground, tile).some((other) => other !== player);
  moveTo(player, roomNear(player.journey, isTaken));
}

/** What stands on the tile that a request names, if it is of one of these types and next to the player. */
export function nearThing(call: PlayerCall, ...types: number[]): WarMapItem {
  const { x, y } = nearTile(call);
  const thing = thingAt(call, x, y);
  if (!thing || !types.includes(thing.Type)) throw new Refusal('这里什么也没有');
  return thing;
}

/** The tile that a request names. It has to lie next to the player. */
function nearTile(call: PlayerCall): Tile {
  const { fields, player } = call;
  legionOf(call);
  const tile = { x: fields.number('X'), y: fields.number('Y') };
  if (!neighboursOf(player.journey).some((near) => isSameTile(near, tile))) throw new Refusal('那里太远了');
  return tile;
}

/** Whether one can go there, if nothing stands there. The boss's place is free while he is away. */
function isFree(call: PlayerCall, tile: Tile): boolean {
  if (!bossTiles.some((one) => isSameTile(one, tile))) return !isSolid(tile);
  return !thingsAround(call).some(({ Type }) => Type === Thing.boss);
}

// What stands on the ground where the player is

export function thingAt(call: PlayerCall, x: number, y: number): WarMapItem | undefined {
  return thingsAround(call).find((thing) => thing.X === x && thing.Y === y);
}

/** Where these are a player can be, too. */
const settled: readonly number[] = [Thing.camp, Thing.mine];

export function thingsAround(call: PlayerCall): WarMapItem[] {
  const { journey } = call.player;
  const isElsewhere = ({ X, Y, Type }: WarMapItem) =>
    settled.includes(Type) || X !== journey.x || Y !== journey.y;
  const added = features.flatMap((feature) => feature.groundThings?.(call) ?? []);
  const sites = presentSites(call).map((site) => itemOf(call, site));
  return [...added, ...sites, ...people(call)].filter(isElsewhere);
}

export function newThing({ x, y }: Tile, Type: number, more: Partial<WarMapItem>): WarMapItem {
  const nobody = { NickName: '', AbbName: '', AdvenId: 0, State: Side.neutral, HpPercent: 100 };
  return { X: x, Y: y, Type, TypeId: 0, Level: 0, Product: 0, Speed: 0, ...nobody, ...more };
}

function itemOf(call: PlayerCall, site: Site): WarMapItem {
  const { state, player, time } = call;
  if (site.type === Thing.mine) {
    const mine = mineOf(site);
    const Product = contentOf(state, groundOf(player), mine, time);
    const State = sideOfMine(call, site);
    return newThing(site, site.type, {
      TypeId: mine.kind,
      Level: mine.level,
      Product,
      Speed: drainOf(state, groundOf(player), mine),
      State,
    });
  }
  if (site.type === Thing.camp) {
    const { legion, garrison } = campAt(call, site);
    const guests = playersOn(state, groundOf(player), site).map(({ id }) => id);
    const State = legion.id === player.person.GroupId ? Side.own : sideOfAll(call, [...guests, ...garrison]);
    return newThing(site, site.type, { AbbName: wordsIn(call.language, legion.short), State });
  }
  if (site.type === Thing.monster) {
    const { kind, level } = leaderAt(call, site);
    return newThing(site, site.type, { TypeId: kind, Level: level });
  }
  return newThing(site, site.type, { TypeId: site.kind });
}

/** It belongs to those who work there. */
export function sideOfMine(call: PlayerCall, mine: Tile): number {
  const { player } = call;
  const workers = workersAt(call, mine, groundOf(player)).map(({ id }) => id);
  if (workers.length === 0) return Side.neutral;
  if (workers.includes(player.id)) return Side.own;
  return sideOfAll(call, workers) === Side.enemy ? Side.enemy : Side.allied;
}

/** Who is in the way stays so many steps behind, or is out of sight. */
const longestDetour = 5;

/** Seconds after which a player who asks for nothing is away. */
const absence = 300;

/**
 * Other players and neighbours, and the camps that they share. No neighbour is shown where he would close a way, and no
 * player who is away.
 */
function people(call: PlayerCall): WarMapItem[] {
  const { state, player, time } = call;
  const ground = groundOf(player);
  const taken = new Set(sitesOf(ground).map(nameOf));
  const items: WarMapItem[] = [];
  const add = (item: WarMapItem) => {
    taken.add(nameOf({ x: item.X, y: item.Y }));
    items.push(item);
  };
  const closesWay = (tile: Tile) => !staysOpen(new Set([...taken, nameOf(tile)]));
  for (const one of state.players) {
    const tile = one.journey;
    const company = playersOn(state, ground, tile);
    // Those in a mine or in a legion's camp are out of sight.
    if (company[0] !== one || findSite(call, tile)) continue;
    const host = campOf(call, one);
    const isHere = company.some(({ lastAccess }) => time - lastAccess < absence);
    if (host) add(campOn(call, tile, host, company));
    else if (isSameTile(tile, player.journey) || (!isHere && closesWay(tile))) continue;
    else if (company.length > 1) add(campOn(call, tile, one.id, company));
    else add(personOn(call, tile, one.id));
  }
  for (const { id, trail } of walkersOn(call)) {
    const isFree = (tile: Tile) => !taken.has(nameOf(tile)) && !isSameTile(tile, player.journey);
    const tile = trail.slice(0, longestDetour).find((one) => isFree(one) && !closesWay(one));
    if (tile && !items.some(({ TypeId }) => TypeId === id)) add(personOn(call, tile, id));
  }
  return items;
}

/** Whoever stands together has a camp, with the name of its host. */
function campOn(call: PlayerCall, tile: Tile, host: number, company: readonly Player[]): WarMapItem {
  const State = sideOfAll(call, [host, ...company.map(({ id }) => id)]);
  return { ...personOn(call, tile, host), Type: Thing.camp, State };
}

function personOn(call: PlayerCall, tile: Tile, id: number): WarMapItem {
  const { language, state } = call;
  const other = findPlayer(state, id);
  const neighbour = findNeighbour(id);
  return newThing(tile, Thing.player, {
    TypeId: id,
    NickName: wordsIn(language, nameOfPerson(state, id)),
    AbbName: legionName(call, id, language),
    AdvenId: adventurerOf(state, id),
    Level: other?.person.Level ?? (neighbour ? levelOf(neighbour, call.player) : 0),
    State: sideOf(call, id),
    HpPercent: other ? Math.round(100 * teamHealth(other)) : 100,
  });
}

/** Where a friend is, nobody is an enemy. */
function sideOfAll(call: PlayerCall, people: readonly number[]): number {
  const sides = people.map((id) => sideOf(call, id));
  return [Side.own, Side.allied].find((side) => sides.includes(side)) ?? Side.enemy;
}
