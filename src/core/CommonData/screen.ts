import type { Node, Point } from '#engine';

/** Where a point of the world is seen on the screen, if it is one of a node's surroundings. */
export function mapWorldPosToScrPos({ x, y }: Point, node: Node): Point {
  const place = node.fromWorld(x, y);
  return node.toScreen(place.x, place.y);
}
