import { log } from '../log';

interface PlainTimer {
  due: number;
  task: () => void;
}

let frame = 0;
let time = 0;
let plainTimers: PlainTimer[] = [];
let deviceTime: () => number = () => 0;
let randomness: () => number = () => 0;

/** The host's clock and dice; tests put in their own. */
export function setClock(now: () => number, random: () => number): void {
  deviceTime = now;
  randomness = random;
}

export function frameNumber(): number {
  return frame;
}

/** From 0 up to, not including, 1. */
export function random(): number {
  return randomness();
}

export const clock = {
  /** The device's time in milliseconds since 1970. */
  now(): number {
    return deviceTime();
  },

  /** A moment, in milliseconds since 1970, by the device's calendar. */
  date(milliseconds: number): Date {
    return new Date(milliseconds);
  },

  /** Seconds that the game has run. */
  get time(): number {
    return time;
  },

  /** Calls a task that no component owns, once. The returned function calls it off. */
  after(seconds: number, task: () => void): () => void {
    const timer: PlainTimer = { due: time + seconds, task };
    plainTimers.push(timer);
    return () => {
      plainTimers = plainTimers.filter((other) => other !== timer);
    };
  },

  /** Settles after so many seconds of the game's time. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => clock.after(seconds, resolve));
  },
};

/** Moves the clock and runs what is due, the earliest first. */
export function advanceClock(seconds: number): void {
  frame += 1;
  time += seconds;
  const due = plainTimers.filter((timer) => timer.due <= time + 1e-6);
  due.sort((one, other) => one.due - other.due);
  for (const timer of due) {
    // One of the tasks before may have called it off.
    if (!plainTimers.includes(timer)) continue;
    plainTimers = plainTimers.filter((other) => other !== timer);
    try {
      timer.task();
    } catch (error) {
      log.error('a timer failed', error);
    }
  }
}
