import type { Tile } from '#engine';

/** From a tile to the six around it, where odd rows are shifted to the right. */
const steps = {
  even: [
    [-1, 0],
    [1, 0],
    [-1, -1],
    [0, -1],
    [-1, 1],
    [0, 1],
  ],
  odd: [
    [-1, 0],
    [1, 0],
    [0, -1],
    [1, -1],
    [0, 1],
    [1, 1],
  ],
} as const;

/** The tiles around one, also those beyond the edges. */
export function neighboursOf({ x, y }: Tile): Tile[] {
  return steps[y % 2 === 0 ? 'even' : 'odd'].map(([right, down]) => ({ x: x + right, y: y + down }));
}
