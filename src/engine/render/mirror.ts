import type { Container } from 'pixi.js';
import { Change, takeChanges } from '../tree/changes';
import type { Node } from '../tree/node';
import { clips } from './clip';
import { moving } from './drawn';
import { endRemoved, NodeView, viewOf } from './node-view';

let root: NodeView | null = null;

/** Has the views follow the tree; they lie in `world`. Tells whether anything looks different now. */
export function followTree(world: Container, scene: Node): boolean {
  const changed = takeChanges();
  for (const node of changed) followNode(node);
  const newScene = root?.node !== scene;
  if (newScene) {
    const last = root;
    root = new NodeView(scene);
    world.addChild(root.container);
    last?.end();
  }
  endRemoved();
  let isDifferent = newScene || changed.length > 0;
  for (const one of moving) if (one.frame()) isDifferent = true;
  if (isDifferent) for (const clip of clips) clip.turn();
  return isDifferent;
}

function followNode(node: Node): void {
  const { changes } = node;
  node.changes = 0;
  if (!node.exists) return;
  const view = viewOf(node);
  if (view) view.update(changes);
  // It was never active before.
  else if (changes & Change.look && node.active && node.parent) viewOf(node.parent)?.arrange();
}

export function dropViews(): void {
  root?.end();
  root = null;
}
