import type { Node } from '#engine';

/** Lights the first stars of a row. */
export function lightStars(row: Node, count: number): void {
  for (const [index, star] of row.children.entries()) star.active = index < count;
}
