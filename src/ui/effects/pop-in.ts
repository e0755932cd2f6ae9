import { animate, type Node, to, wait } from '#engine';

/** Lets a node spring up from nothing after some seconds. Settles when it begins to. */
export function popIn(node: Node, delay: number, scale = 1): Promise<void> {
  node.scale = 0;
  return new Promise((appears) => {
    animate(node, wait(delay), () => appears(), to(0.1, { scale: 1.2 }), to(0.1, { scale }));
  });
}
