import { stopTimers } from '../time/timers';
import type { Component } from './component';
import { blame, guard } from './guard';
import type { Node } from './node';

type Step = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

let waitingForStart: Component[] = [];
let leaving: Component[] = [];
const updating: Component[] = [];
let sceneEnding = false;

/** True while a scene ends: a disable step can tell that from a mere hiding. */
export function isSceneEnding(): boolean {
  return sceneEnding;
}

function runStep(component: Component, step: Step): void {
  guard(component, step, () => component[step]());
}

/** The node now shows, with all active nodes below it: first every load step in tree order, then every enable step. */
export function show(node: Node): void {
  const arrived: Component[] = [];
  markShown(node, arrived);
  for (const component of arrived) load(component);
  for (const component of arrived) enable(component);
}

function markShown(node: Node, arrived: Component[]): void {
  node.shown = true;
  for (const component of node.components) arrived.push(component);
  for (const child of node.children) {
    if (child.active && !child.shown) markShown(child, arrived);
  }
}

/** The node no longer shows, nor does anything below it. */
export function hide(node: Node): void {
  const running: Component[] = [];
  markHidden(node, running);
  for (const component of running) {
    // One of the steps before may have shown it again.
    if (!component.node.shown) disable(component);
  }
}

function markHidden(node: Node, running: Component[]): void {
  if (!node.shown) return;
  node.shown = false;
  for (const component of node.components) if (component.running) running.push(component);
  for (const child of node.children) markHidden(child, running);
}

/** A component came to a node that may be showing already. */
export function arrive(component: Component): void {
  load(component);
  enable(component);
}

function load(component: Component): void {
  if (component.stage !== 'new' || !component.node.shown) return;
  component.stage = 'loaded';
  runStep(component, 'onLoad');
}

export function enable(component: Component): void {
  if (component.running || component.stage === 'gone' || !component.enabled || !component.node?.shown) return;
  if (component.stage === 'new') load(component);
  // The load step may have hidden or even destroyed it.
  if (component.running || !component.exists || !component.enabled || !component.node.shown) return;
  component.running = true;
  if (component.stage === 'loaded') waitingForStart.push(component);
  if (component.update && !component.updates) {
    component.updates = true;
    updating.push(component);
  }
  runStep(component, 'onEnable');
}

export function disable(component: Component): void {
  if (!component.running) return;
  component.running = false;
  runStep(component, 'onDisable');
}

/** Ends a component: its disable step runs now, its destroy step when the frame is over. */
export function leave(component: Component): void {
  if (!component.exists) return;
  disable(component);
  const wasLoaded = component.stage !== 'new';
  component.stage = 'gone';
  stopTimers(component);
  if (wasLoaded) leaving.push(component);
}

/** Start steps of all that came to run since the last frame, also of those that come while this runs. */
export function runStarts(): void {
  while (waitingForStart.length > 0) {
    const starting = waitingForStart;
    waitingForStart = [];
    for (const component of starting) {
      if (!component.running || component.stage !== 'loaded') continue;
      component.stage = 'started';
      runStep(component, 'start');
    }
  }
}

export function runUpdates(seconds: number): void {
  const count = updating.length;
  let kept = 0;
  for (let index = 0; index < updating.length; index += 1) {
    const component = updating[index]!;
    component.updates = component.running;
    if (!component.running) continue;
    updating[kept] = component;
    kept += 1;
    // What came in this frame has yet to start.
    if (index >= count || component.stage !== 'started') continue;
    try {
      component.update?.(seconds);
    } catch (error) {
      blame(component, 'update', error);
    }
  }
  updating.length = kept;
}

export function finishLeaving(): void {
  while (leaving.length > 0) {
    const ended = leaving;
    leaving = [];
    for (const component of ended) runStep(component, 'onDestroy');
  }
}

/** Ends a whole scene at once, destroy steps included. */
export function endScene(scene: Node): void {
  sceneEnding = true;
  hide(scene);
  scene.destroy();
  finishLeaving();
  sceneEnding = false;
}
