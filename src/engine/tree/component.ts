import { every, hasTimer, stopTimer, stopTimers, type Timer } from '../time/timers';
import { disable, enable, leave } from './life';
import type { Node } from './node';

/** A component class, abstract bases included. */
export type Class<T> = abstract new () => T;

/**
 * Something a node is or does. The scene layer runs its steps: `onLoad` once, when its node first shows;
 * `onEnable` and `onDisable` at every showing and hiding; `start` before its first frame; `update` in every
 * frame; `onDestroy` at the end. Other methods may be called earlier, even on a component that is never
 * placed in a scene.
 */
export abstract class Component {
  node!: Node;

  /** How far its life has come. Kept by the life steps alone. */
  stage: 'new' | 'loaded' | 'started' | 'gone' = 'new';
  /** Whether it runs now: it and its node are on, and its enable step has run. */
  running = false;
  /** Whether it is among those that get their `update`. */
  updates = false;
  /** The fields that were given with it; a copy takes them over with their present values. */
  authored: readonly string[] = [];
  timers: Map<TimerTask, Timer> | null = null;
  private _enabled = true;

  onLoad(): void {}
  onEnable(): void {}
  start(): void {}
  /** Gets the seconds since the last frame. */
  update?(seconds: number): void;
  onDisable(): void {}
  onDestroy(): void {}

  /** Runs when its node's size changes. */
  onResize(): void {}

  /** False once it or its node was destroyed. */
  get exists(): boolean {
    return this.stage !== 'gone';
  }

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    if (value === this._enabled) return;
    this._enabled = value;
    if (value) enable(this);
    else disable(this);
  }

  /** Takes it off its node for good. */
  destroy(): void {
    if (!this.exists) return;
    leave(this);
    this.node.drop(this);
  }

  // Timers: one for each function. They pause while the component does not run, and end with it.

  /** Calls the task again and again; it gets the seconds since its last run. */
  every(seconds: number, task: TimerTask, times = Number.POSITIVE_INFINITY): void {
    every(this, seconds, task, times);
  }

  /** Calls the task once. 0 means in the next frame, when everything has its place. */
  after(seconds: number, task: TimerTask): void {
    every(this, seconds, task, 1);
  }

  stopTimer(task: TimerTask): void {
    stopTimer(this, task);
  }

  stopTimers(): void {
    stopTimers(this);
  }

  hasTimer(task: TimerTask): boolean {
    return hasTimer(this, task);
  }
}

/** Runs as a method of the component that scheduled it. */
export type TimerTask = (seconds: number) => void;

const namesOfClass = new WeakMap<object, Set<string>>();

function classNames(component: Component): Set<string> {
  const type = component.constructor;
  let names = namesOfClass.get(type);
  if (names) return names;
  names = new Set();
  for (let base = type; base !== Component && base.name !== ''; base = Object.getPrototypeOf(base)) {
    names.add(base.name);
  }
  namesOfClass.set(type, names);
  return names;
}

/** Whether a component is of a class, or of one with exactly this name, or derives from it. */
export function isOfClass<T extends Component>(
  component: Component,
  type: Class<T> | string,
): component is T {
  return typeof type === 'string' ? classNames(component).has(type) : component instanceof type;
}
