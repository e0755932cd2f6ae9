import { log } from '../log';
import { frameNumber } from '../time/clock';
import { Component } from '../tree/component';
import { Node } from '../tree/node';
import { type Advance, GOING, type Run, type Step, sequence } from './moves';

interface Running extends Run {
  target: object;
  advance: Advance;
  /** The frame it was begun in; its time starts with the next one. */
  born: number;
  done(): void;
}

/** In the order they were begun, which is the order they run in. */
const all: Running[] = [];

/**
 * Has something do these steps, one after the other: `animate(node, to(0.1, { scale: 1.2 }), () => node.destroy())`.
 * What nodes and their components do pauses while they do not show, and ends with them. Settles at the end; when
 * it is stopped before, what waits for it does not go on either.
 */
export function animate<T extends object>(target: T, ...steps: Step<NoInfer<T>>[]): Promise<void> {
  return new Promise((done) => {
    const run: Run = { stopped: false };
    const advance = sequence<T>(...steps).begin(target, run);
    all.push(Object.assign(run, { target, advance, born: frameNumber(), done }));
  });
}

/** Ends all that something does, where it stands. */
export function stopMotions(target: object): void {
  for (const running of all) if (running.target === target) running.stopped = true;
}

/** Moves everything on. What is begun meanwhile starts with the next frame. */
export function advanceMotion(seconds: number): void {
  let kept = 0;
  for (let index = 0; index < all.length; index += 1) {
    const running = all[index]!;
    if (!running.stopped) advance(running, seconds);
    if (running.stopped) continue;
    all[kept] = running;
    kept += 1;
  }
  all.length = kept;
}

function advance(running: Running, seconds: number): void {
  const { target } = running;
  if (running.born === frameNumber()) return;
  if (target instanceof Node || target instanceof Component) {
    running.stopped = !target.exists;
    if (!(target instanceof Node ? target.shown : target.running)) return;
  }
  try {
    if (running.advance(seconds) === GOING) return;
    running.done();
  } catch (error) {
    log.error(`${nameOf(target)}: a motion failed`, error);
  }
  running.stopped = true;
}

function nameOf(target: object): string {
  if (target instanceof Node) return target.path;
  return target instanceof Component ? target.node.path : target.constructor.name;
}
