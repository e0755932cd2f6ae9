import { type Node, NodePool, type Prefab } from '#engine';
import { pool } from '../../ui/effects/pool';

/** Keeps what a battle shows only for a moment. Whoever has taken a node gives it back with `putBack`. */
export function effectPool(prefab: Prefab, count: number): NodePool {
  const nodes = new NodePool(() => {
    const node = prefab.create();
    pool.set(node, nodes);
    return node;
  });
  const first: Node[] = Array.from({ length: count }, () => nodes.get());
  for (const node of first) nodes.put(node);
  return nodes;
}
