import { Node, NodePool, type Point, Spine } from '#engine';

interface Once {
  path: string;
  animation: string;
  /** Measured from the parent. */
  position: Point;
  scale?: number;
  order?: number;
}

/** Keeps nodes with skeletons by their paths, so that a figure is built once and not for every blow. */
export class SkeletonPool {
  private readonly pools = new Map<string, NodePool>();

  /** A node with the skeleton at a path. */
  get(path: string): Node {
    return this.poolOf(path).get();
  }

  put(node: Node): void {
    const skeleton = node.need(Spine);
    skeleton.end = [];
    skeleton.event = [];
    this.poolOf(skeleton.path).put(node);
  }

  /** Plays an animation once below a node and takes the skeleton back. */
  playOnce(parent: Node, { path, animation, position, scale = 1, order = 0 }: Once, done?: () => void): void {
    const node = this.get(path);
    node.moveTo(position.x, position.y);
    node.scale = scale;
    node.order = order;
    parent.add(node);
    const skeleton = node.need(Spine);
    skeleton.end = [
      () => {
        this.put(node);
        done?.();
      },
    ];
    skeleton.play(animation);
  }

  clear(): void {
    for (const pool of this.pools.values()) pool.clear();
  }

  private poolOf(path: string): NodePool {
    const known = this.pools.get(path);
    if (known) return known;
    const pool = new NodePool(() => {
      const node = new Node(path.slice(path.lastIndexOf('/') + 1));
      node.attach(Spine, { path });
      return node;
    });
    this.pools.set(path, pool);
    return pool;
  }
}
