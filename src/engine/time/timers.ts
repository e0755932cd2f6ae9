import type { Component, TimerTask } from '../tree/component';
import { blame } from '../tree/guard';
import { frameNumber } from './clock';

/** Ten frames of 0.1 s are a second, though their sum falls short of it by a trace. */
const ROUNDING = 1e-6;

export interface Timer {
  owner: Component;
  task: TimerTask;
  interval: number;
  timesLeft: number;
  /** Seconds since the last run. */
  since: number;
  /** Seconds until the next run. */
  left: number;
  /** The frame it was made in; it does not run before the next one. */
  born: number;
}

/** In the order they were scheduled, which is the order they run in. */
const timers: Timer[] = [];

export function every(owner: Component, seconds: number, task: TimerTask, times: number): void {
  if (!owner.exists) return;
  owner.timers ??= new Map();
  const running = owner.timers.get(task);
  if (running) {
    running.left = Math.max(0, seconds - running.since);
    running.interval = seconds;
    running.timesLeft = times;
    return;
  }
  const timer: Timer = {
    owner,
    task,
    interval: seconds,
    timesLeft: times,
    since: 0,
    left: seconds,
    born: frameNumber(),
  };
  owner.timers.set(task, timer);
  timers.push(timer);
}

export function stopTimer(owner: Component, task: TimerTask): void {
  const timer = owner.timers?.get(task);
  if (!timer) return;
  timer.timesLeft = 0;
  owner.timers?.delete(task);
}

export function stopTimers(owner: Component): void {
  if (!owner.timers) return;
  for (const timer of owner.timers.values()) timer.timesLeft = 0;
  owner.timers = null;
}

export function hasTimer(owner: Component, task: TimerTask): boolean {
  return owner.timers?.has(task) ?? false;
}

export function runTimers(seconds: number): void {
  let kept = 0;
  for (let index = 0; index < timers.length; index += 1) {
    const timer = timers[index]!;
    runTimer(timer, seconds);
    if (timer.timesLeft <= 0) continue;
    timers[kept] = timer;
    kept += 1;
  }
  timers.length = kept;
}

function runTimer(timer: Timer, seconds: number): void {
  if (timer.timesLeft <= 0 || !timer.owner.running || timer.born === frameNumber()) return;
  timer.since += seconds;
  timer.left -= seconds;
  if (timer.left > ROUNDING) return;
  // A late run is not made up for by several, but the rhythm stays.
  timer.left = timer.interval > 0 ? timer.interval + (timer.left % timer.interval) : 0;
  const since = timer.since;
  timer.since = 0;
  timer.timesLeft -= 1;
  if (timer.timesLeft <= 0) timer.owner.timers?.delete(timer.task);
  try {
    timer.task.call(timer.owner, since);
  } catch (error) {
    blame(timer.owner, `timer ${timer.task.name}`, error);
  }
}
