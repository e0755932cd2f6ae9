import { stopMotions } from '../motion/motion';
import type { Node } from '../tree/node';

/** Keeps nodes that are often needed and soon done with. */
export class NodePool {
  private free: Node[] = [];
  private isOpen = true;

  /** Makes some nodes in advance. */
  constructor(
    private readonly create: () => Node,
    count = 0,
  ) {
    for (let made = 0; made < count; made += 1) this.free.push(create());
  }

  get size(): number {
    return this.free.length;
  }

  /** A kept node, or a new one where none is left. */
  get(): Node {
    return this.free.pop() ?? this.create();
  }

  /** Takes a node out of the tree, ends its motions and keeps it. */
  put(node: Node): void {
    if (!node.exists || this.free.includes(node)) return;
    if (!this.isOpen) {
      node.destroy();
      return;
    }
    node.remove();
    stopMotions(node);
    this.free.push(node);
  }

  /** Destroys what it keeps, and from now on whatever comes back. */
  clear(): void {
    this.isOpen = false;
    for (const node of this.free) node.destroy();
    this.free = [];
  }
}
