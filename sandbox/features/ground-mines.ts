import type { State } from '../state';
import { groundIn } from './ground-land';
import { nameOf, type Site, sitesOf, type Tile } from './ground-sites';

/** An empty mine is full again after so many seconds. */
const refill = 6 * 3600;

/** What a unit of each resource weighs. Of what is heavy there is less, and it is dug slowly. */
export const weights: Readonly<Record<number, number>> = { 1: 1, 2: 1, 3: 1, 4: 10 };

export interface Mine extends Tile {
  /** See `mineKinds`. */
  kind: number;
  level: number;
  /** What it holds when nobody digs, and how much a team digs in an hour. */
  capacity: number;
  speed: number;
}

/** The mine on a tile of a legion's ground. */
export function findMine(ground: number, tile: Tile): Mine | undefined {
  const site = sitesOf(ground).find((one) => one.x === tile.x && one.y === tile.y);
  return site && site.type === 1 ? mineOf(site) : undefined;
}

export function mineOf({ x, y, kind, distance }: Site): Mine {
  const level = 1 + Math.round(9 * distance);
  const weight = weights[kind]!;
  return {
    x,
    y,
    kind,
    level,
    capacity: (2000 + 2000 * level) / weight,
    speed: (3600 + 600 * level) / weight,
  };
}

/** What a mine holds now. */
export function contentOf(state: State, ground: number, mine: Mine, time: number): number {
  const { amount, time: since } = groundIn(state, ground).dug[nameOf(mine)] ?? { amount: 0, time };
  const missing = amount - (mine.capacity * (time - since)) / refill;
  return Math.floor(mine.capacity - Math.max(0, missing));
}

/** Takes so much out of a mine, or all that it holds. Returns what that is. */
export function dig(state: State, ground: number, mine: Mine, time: number, amount: number): number {
  const content = contentOf(state, ground, mine, time);
  const taken = Math.min(content, Math.max(0, Math.floor(amount)));
  groundIn(state, ground).dug[nameOf(mine)] = { amount: mine.capacity - content + taken, time };
  return taken;
}
