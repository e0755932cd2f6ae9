import type { Tile } from '#engine';

/*
 * Cells of the world map: columns and rows of hexagons that stand on an edge, the odd columns shifted down by half a
 * cell. The middle of the map is (0, 0), so half of them are negative.
 */

export type Cell = Tile;

/** The 6 · `radius` cells at a distance of at least 1. */
export function calHexRing({ x, y }: Cell, radius: number): Cell[] {
  const ring: Cell[] = [];
  let [low, high] = isOdd(x) ? [y - radius, y + radius + 1] : [y - radius - 1, y + radius];
  for (let step = 0; step <= radius; step += 1) {
    if (isOdd(x + step)) high -= 1;
    else low += 1;
    ring.push({ x: x + step, y: high }, { x: x + step, y: low });
    if (step > 0) ring.push({ x: x - step, y: high }, { x: x - step, y: low });
  }
  for (let step = 1; step < radius; step += 1) {
    low += 1;
    ring.push({ x: x + radius, y: low }, { x: x - radius, y: low });
  }
  return ring;
}

/** All cells within a distance, the middle last. */
export function calHexArea(middle: Cell, radius: number): Cell[] {
  const area: Cell[] = [];
  for (let ring = 1; ring <= radius; ring += 1) area.push(...calHexRing(middle, ring));
  return [...area, middle];
}

/** To the six neighbours, clockwise from the one above: for even columns, and for odd ones. */
const steps = {
  even: [
    [0, -1],
    [1, -1],
    [1, 0],
    [0, 1],
    [-1, 0],
    [-1, -1],
  ],
  odd: [
    [0, -1],
    [1, 0],
    [1, 1],
    [0, 1],
    [-1, 1],
    [-1, 0],
  ],
} as const;

/** The neighbour in a direction from 1 to 6; the cell itself for any other number. */
export function neighbour({ x, y }: Cell, direction: number): Cell {
  const [right, down] = steps[isOdd(x) ? 'odd' : 'even'][direction - 1] ?? [0, 0];
  return { x: x + right, y: y + down };
}

function isOdd(column: number): boolean {
  return column % 2 !== 0;
}
