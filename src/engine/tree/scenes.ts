import { build } from '../layout/build';
import { hasLayout, loadScene, type Progress } from '../layout/layouts';
import { track } from '../platform/busy';
import { releasePictures } from '../resources/resources';
import { endScene, show } from './life';
import { Node } from './node';

/**
 * The scenes of the game. Each adds itself, beside its layout, and a wrong name is a compile error:
 * `declare module '#engine' { interface Scenes { BagScene: true } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the scenes fill it
export interface Scenes {}

export type SceneName = keyof Scenes;

interface Switch {
  scene: Node;
  done: (arrived: boolean) => void;
}

let running = new Node('');
let ready: Switch | null = null;
let newest = 0;
const watchers: ((name: string) => void)[] = [];
const kept = new WeakSet<Node>();
let sayFarewell = (_scene: Node): void => {};

export const scenes = {
  /** The root of the running scene; its name is the scene's. */
  get running(): Node {
    return running;
  },

  has(name: string): boolean {
    return hasLayout(`${name}.scene`);
  },

  /** Loads all that a scene needs, so that a later `load` shows it at once. */
  async preload(name: SceneName, progress?: Progress): Promise<void> {
    await loadScene(name, progress);
  },

  /**
   * Leaves the running scene for another. Settles with true when the new one runs, with false when a later
   * call was faster or took its place; rejects when the scene cannot be loaded.
   */
  async load(name: SceneName): Promise<boolean> {
    newest += 1;
    const call = newest;
    const layout = await track(loadScene(name));
    if (call !== newest) return false;
    const scene = build(layout);
    scene.name = name;
    return new Promise((done) => {
      ready?.done(false);
      ready = { scene, done };
    });
  },

  /** Tells of each scene that is reached, before its components load. */
  onChange(watcher: (name: string) => void): void {
    watchers.push(watcher);
  },

  /** A root node that goes on into the next scenes, on top of them and in place of those with its name. */
  keep(node: Node): void {
    kept.add(node);
  },
};

/** Sets what happens to each scene at its very end, while all of it is still there. */
export function atSceneEnd(task: (scene: Node) => void): void {
  sayFarewell = task;
}

/** Switches to the scene that is ready, between two frames. */
export function switchScene(): void {
  if (!ready) return;
  const { scene, done } = ready;
  ready = null;
  const last = running;
  sayFarewell(last);
  moveKept(last, scene);
  endScene(last);
  releasePictures();
  running = scene;
  for (const watcher of watchers) watcher(scene.name);
  show(scene);
  done(true);
}

/** Those that are kept stay shown all the while: to them nothing happened. */
function moveKept(last: Node, scene: Node): void {
  scene.shown = true;
  for (const node of last.children.filter((child) => kept.has(child))) {
    scene.children.find((child) => child.name === node.name && !kept.has(child))?.destroy();
    scene.add(node);
  }
  scene.shown = false;
}
