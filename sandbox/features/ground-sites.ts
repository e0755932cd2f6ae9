import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import { Thing } from '../../src/legion/ground/records';
import { fate } from '../fate';
import { openTiles, tilesWith } from '../resources/maps/legion-ground';

/*
 * Where things stand on a legion's ground. Nothing there can be walked through, so a place is only taken when one can
 * still come everywhere around it.
 */

export interface Tile {
  x: number;
  y: number;
}

/** A place where something stands, and comes back to. */
export interface Site extends Tile {
  /** See `Thing`. */
  type: number;
  /** The kind of mine, or 1 for a crystal and 2 for a chest. */
  kind: number;
  /** How far out it lies: 0 at the city, 1 at the other end of the land. */
  distance: number;
}

type Names = ReadonlySet<string>;

/** Where newcomers stand. */
export const [startTile = { x: 0, y: 0 }] = tilesWith('S');

/** Where a member of a legion begins: on its own ground. See `journey`. */
export const journeyStart = { ground: 0, ...startTile, camp: null };

export const nameOf = ({ x, y }: Tile): string => `${x},${y}`;

const [city = { x: 0, y: 0 }] = tilesWith('C');
/** From the city to each tile on which one can walk, and on to those around it. */
const around = new Map(
  [city, ...openTiles()].map((tile) => [nameOf(tile), neighboursOf(tile).map(nameOf)] as const),
);
/** What one has to be able to walk up to. */
const goals = tilesWith('Pb').map((tile) => neighboursOf(tile).map(nameOf));

/** How many steps it takes to each tile that can be reached, the nearest first. */
function stepsFrom(start: string, isClosed: (name: string) => boolean): Map<string, number> {
  const found = new Map([[start, 0]]);
  for (const [name, steps] of found) {
    for (const next of around.get(name) ?? []) {
      if (!found.has(next) && around.has(next) && !isClosed(next)) found.set(next, steps + 1);
    }
  }
  return found;
}

const steps = stepsFrom(nameOf(city), () => false);
const furthest = Math.max(...steps.values());

/** The tiles on which one can walk, as long as nothing stands there. */
const land: readonly Tile[] = openTiles().filter((tile) => steps.has(nameOf(tile)));

export function isSolid(tile: Tile): boolean {
  return !land.some((one) => isSameTile(one, tile));
}

function distanceOf(tile: Tile): number {
  return (steps.get(nameOf(tile)) ?? 0) / furthest;
}

/** Whether one can still come everywhere, and up to everything, when all of these tiles are taken. */
export function staysOpen(taken: Names): boolean {
  const reached = stepsFrom(nameOf(city), (name) => taken.has(name));
  const isNear = (names: readonly string[] = []) => names.some((name) => reached.has(name));
  return (
    land.every((tile) => {
      const name = nameOf(tile);
      return taken.has(name) ? isNear(around.get(name)) : reached.has(name);
    }) && goals.every(isNear)
  );
}

// The plan of a ground

/** What a ground has. Each kind is spread over the whole way from the city outwards. */
const plan: readonly { type: number; kind: number; count: number }[] = [
  { type: Thing.camp, kind: 0, count: 3 },
  { type: Thing.mine, kind: 1, count: 3 },
  { type: Thing.mine, kind: 2, count: 3 },
  { type: Thing.mine, kind: 3, count: 3 },
  { type: Thing.mine, kind: 4, count: 2 },
  { type: Thing.box, kind: 1, count: 5 },
  { type: Thing.box, kind: 2, count: 6 },
  { type: Thing.monster, kind: 0, count: 14 },
];

interface Layout {
  sites: readonly Site[];
  walks: readonly Tile[][];
}

const layouts = new Map<number, Layout>();

/** The places of a ground. Each legion has others. */
export function sitesOf(ground: number): readonly Site[] {
  return layoutOf(ground).sites;
}

/** Where there is room for somebody, as near to a tile as possible. */
export function roomNear(tile: Tile, isTaken: (tile: Tile) => boolean): Tile {
  const distance = ({ x, y }: Tile) =>
    Math.hypot(x + (y % 2) / 2 - tile.x - (tile.y % 2) / 2, 0.75 * (y - tile.y));
  const free = land.filter((one) => !isTaken(one));
  return free.toSorted((one, other) => distance(one) - distance(other))[0] ?? startTile;
}

function layoutOf(ground: number): Layout {
  const layout = layouts.get(ground) ?? planGround(ground);
  layouts.set(ground, layout);
  return layout;
}

function planGround(ground: number): Layout {
  const sites = planSites(ground);
  return { sites, walks: planWalks(new Set(sites.map(nameOf))) };
}

function planSites(ground: number): Site[] {
  const taken = new Set<string>();
  const free = land
    .filter((tile) => !isSameTile(tile, startTile))
    .toSorted((one, other) => fate('site', ground, nameOf(one)) - fate('site', ground, nameOf(other)));
  const wishes = plan.flatMap(({ type, kind, count }) =>
    Array.from({ length: count }, (_, turn) => ({ type, kind, from: turn / count, to: (turn + 1) / count })),
  );
  return wishes.flatMap(({ type, kind, from, to }) => {
    const tile = free.find((one) => {
      const distance = distanceOf(one);
      const isMeant = distance > from && distance <= to && !taken.has(nameOf(one));
      return isMeant && staysOpen(new Set([...taken, nameOf(one)]));
    });
    if (!tile) return [];
    taken.add(nameOf(tile));
    return { ...tile, type, kind, distance: distanceOf(tile) };
  });
}

// Where people walk

const shortestWalk = 12;

/** Stretches of the land on which people close no way, wherever one of them stops. */
function planWalks(taken: Names): Tile[][] {
  const isTight = (tile: Tile) => !staysOpen(new Set([...taken, nameOf(tile)]));
  const closed = new Set([...taken, ...land.filter(isTight).map(nameOf)]);
  const walks: Tile[][] = [];
  for (const tile of land) {
    if (closed.has(nameOf(tile)) || walks.flat().includes(tile)) continue;
    const reached = stepsFrom(nameOf(tile), (name) => closed.has(name));
    walks.push(land.filter((one) => reached.has(nameOf(one))));
  }
  return walks.filter(({ length }) => length >= shortestWalk);
}

/** A long way over one of these stretches. The lucky numbers, from 0 up to 1, choose it. */
export function longWalk(ground: number, from: number, to: number): Tile[] {
  const pick = <Item>(items: readonly Item[], luck: number) => items[Math.floor(luck * items.length)];
  const { walks } = layoutOf(ground);
  const start = pick(walks.flat(), from);
  const stretch = walks.find((tiles) => start && tiles.includes(start));
  if (!start || !stretch) return [];
  const inside = new Set(stretch.map(nameOf));
  const found = stepsFrom(nameOf(start), (name) => !inside.has(name));
  const far = [...found.keys()].slice(Math.floor(found.size / 2));
  const way = [pick(far, to) ?? nameOf(start)];
  for (const name of way) {
    const before = around.get(name)?.find((one) => found.get(one) === found.get(name)! - 1);
    if (before) way.push(before);
  }
  return way.map((name) => stretch.find((tile) => nameOf(tile) === name)!);
}
