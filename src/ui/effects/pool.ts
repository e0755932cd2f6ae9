import { type Node, NodeField, type NodePool } from '#engine';

/** The pool that the node of an effect came from, if it did. Whoever makes the node sets it. */
export const pool = new NodeField<NodePool>();

/** Ends an effect: its node waits in its pool for the next time, or is destroyed where it has none. */
export function putBack(node: Node): void {
  const home = pool.get(node);
  if (home) home.put(node);
  else node.destroy();
}
