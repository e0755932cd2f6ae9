import type { Node } from './node';

/** What of a node changed since the last frame; the renderer touches only that. */
export const Change = {
  /** Position, scale or angle. */
  place: 1,
  /** Opacity, colour, or whether it shows. */
  look: 2,
  /** Its children or their order. */
  children: 4,
  /** What its components draw, or the size and anchor they draw it in. */
  drawing: 8,
} as const;

let changed: Node[] = [];
let watched = false;

/** Without a renderer nobody asks, so nothing is collected. */
export function watchChanges(on: boolean): void {
  watched = on;
  takeChanges();
}

export function noteChange(node: Node, what: number): void {
  if (!watched) return;
  if (node.changes === 0) changed.push(node);
  node.changes |= what;
}

/** The nodes changed since the last call. The caller clears their `changes`. */
export function takeChanges(): Node[] {
  const taken = changed;
  changed = [];
  return taken;
}
