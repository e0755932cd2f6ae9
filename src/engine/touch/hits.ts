import { apply, contains, insidePolygon, invert, type Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { HitArea } from '../widgets/HitArea';
import { Mask } from '../widgets/Mask';

/** The nodes that listen to touches and lie under a point of the world, the topmost first. */
export function nodesUnder(root: Node, x: number, y: number): Node[] {
  const found: Node[] = [];
  collect(root, { x, y }, found);
  return found;
}

function collect(node: Node, above: Point, found: Node[]): void {
  if (!node.active) return;
  const { children } = node;
  const listens = listensToTouches(node);
  if (!listens && children.length === 0) return;
  // Nothing can be touched that is flattened to a line.
  if (node.scaleX === 0 || node.scaleY === 0) return;
  const point = apply(invert(node.transform), above.x, above.y);
  if (!isCutOff(node, point)) {
    const inside = node.lens?.unproject(point) ?? point;
    for (let at = children.length - 1; at >= 0; at -= 1) collect(children[at]!, inside, found);
  }
  if (listens && covers(node, point)) found.push(node);
}

function listensToTouches(node: Node): boolean {
  return node.listeners.some(({ kind }) => kind.startsWith('touch'));
}

function covers(node: Node, { x, y }: Point): boolean {
  const area = node.get(HitArea);
  return area ? insidePolygon(area.points, x, y) : contains(node.rect, x, y);
}

function isCutOff(node: Node, { x, y }: Point): boolean {
  return Boolean(node.get(Mask)?.enabled) && !contains(node.rect, x, y);
}
