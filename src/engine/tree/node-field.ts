import type { Node } from './node';

/** A value that game code hangs on nodes: `const pool = new NodeField<Pool>()`, then `pool.set(node, mine)`. */
export class NodeField<T> {
  private readonly values = new WeakMap<Node, T>();

  get(node: Node): T | undefined {
    return this.values.get(node);
  }

  set(node: Node, value: T): void {
    this.values.set(node, value);
  }

  clear(node: Node): void {
    this.values.delete(node);
  }
}
