import type { Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { curveOf, type Ease } from './ease';
import { type Changing, mix, type Numbers } from './mix';

/** What something does over time. It keeps nothing itself: one motion can run on many things, and again. */
export interface Motion<in T> {
  begin(target: T, run: Run): Advance;
}

/** One running of a motion. */
export interface Run {
  /** Whether it was stopped; nothing that was to follow happens. */
  stopped: boolean;
}

/** Goes on by some seconds. Answers `GOING`, or, when it has ended, the seconds that it had no use for. */
export type Advance = (seconds: number) => number;

export const GOING = -1;

/** A motion, or something that is done when its turn comes. */
export type Step<T> = Motion<T> | ((target: T) => void);

const ROUNDING = 1e-6;

/**
 * A motion of your own. `start` runs when its turn comes, and what it returns in every frame from then on, with
 * the progress from 0 to exactly 1. One without a length is over in its first frame.
 */
export function action<T extends object = Node>(
  seconds: number,
  start: (target: T) => (progress: number) => void,
  ease?: Ease,
): Motion<T> {
  const length = Math.max(0, seconds || 0);
  const curve = curveOf(ease);
  return {
    begin(target) {
      const update = start(target);
      let time = 0;
      return (passed) => {
        time += passed;
        if (time < length - ROUNDING) {
          update(curve(time / length));
          return GOING;
        }
        update(1);
        return Math.max(0, time - length);
      };
    },
  };
}

/** Brings fields to these values: `to(0.2, { scale: 1, opacity: 255 }, 'backOut')`. */
export function to<T extends object = Node>(seconds: number, fields: Changing<T>, ease?: Ease): Motion<T> {
  const ends = Object.entries(fields);
  const start = (target: T) => {
    const starts = ends.map(([name]) => Reflect.get(target, name));
    return (progress: number): void => {
      for (let at = 0; at < ends.length; at += 1) {
        const [name, end] = ends[at]!;
        Reflect.set(target, name, mix(starts[at], end, progress));
      }
    };
  };
  return action(seconds, start, ease);
}

/** Changes fields by these amounts. What several such motions do to one field at a time adds up. */
export function by<T extends object = Node>(seconds: number, amounts: Numbers<T>, ease?: Ease): Motion<T> {
  const start = (target: T) => {
    const changes = Object.entries(amounts).map(([name, amount]) => {
      const from = Number(Reflect.get(target, name));
      return { name, amount: Number(amount), from, last: from };
    });
    return (progress: number): void => {
      for (const change of changes) {
        const { name, amount, last } = change;
        // What others did to the field since the last frame stays.
        change.from += Number(Reflect.get(target, name)) - last;
        const value = change.from + amount * progress;
        Reflect.set(target, name, progress === 1 ? whole(value) : value);
        // Some fields have their limits.
        change.last = Number(Reflect.get(target, name));
      }
    };
  };
  return action(seconds, start, ease);
}

/** Takes off what rounding has left, so that whole amounts lead from whole places to whole places. */
function whole(value: number): number {
  return Math.round(value * 1e6) / 1e6;
}

/**
 * Leads along a curve to the last point. The points before it bend the way to their side without lying on it:
 * one makes an arc such as a jump.
 */
export function along(seconds: number, points: readonly Point[], ease?: Ease): Motion<Point> {
  const start = (target: Point) => {
    const way = [{ x: target.x, y: target.y }, ...points];
    return (progress: number): void => {
      const { x, y } = pointOn(way, progress);
      target.x = x;
      target.y = y;
    };
  };
  return action(seconds, start, ease);
}

function pointOn(curve: readonly Point[], share: number): Point {
  const [first, ...rest] = curve;
  if (!first || rest.length === 0) return first ?? { x: 0, y: 0 };
  const between = rest.map((end, at) => {
    const from = curve[at]!;
    return { x: from.x + (end.x - from.x) * share, y: from.y + (end.y - from.y) * share };
  });
  return pointOn(between, share);
}

export function wait(seconds: number): Motion<object> {
  return action(seconds, () => () => {});
}

/** One step after the other, without a gap. */
export function sequence<T extends object = Node>(...steps: Step<T>[]): Motion<T> {
  return {
    begin(target, run) {
      let index = 0;
      let advance: Advance | null = null;
      return (seconds) => {
        let left = seconds;
        while (index < steps.length) {
          if (run.stopped) return GOING;
          advance ??= begin(steps[index]!, target, run);
          left = advance(left);
          if (left === GOING) return GOING;
          advance = null;
          index += 1;
        }
        return left;
      };
    },
  };
}

function begin<T>(step: Step<T>, target: T, run: Run): Advance {
  if (typeof step !== 'function') return step.begin(target, run);
  return (seconds) => {
    step(target);
    return seconds;
  };
}

/** All steps at a time. It ends with the longest. */
export function parallel<T extends object = Node>(...steps: Step<T>[]): Motion<T> {
  return {
    begin(target, run) {
      let going = steps.map((step) => begin(step, target, run));
      return (seconds) => {
        let left = seconds;
        going = going.filter((advance) => {
          const rest = advance(seconds);
          if (rest !== GOING) left = Math.min(left, rest);
          return rest === GOING;
        });
        return going.length > 0 ? GOING : left;
      };
    },
  };
}

/** All steps one after the other, so many times. */
export function repeat<T extends object = Node>(times: number, ...steps: Step<T>[]): Motion<T> {
  const round = sequence(...steps);
  return sequence(...Array.from({ length: times }, () => round));
}

export function forever<T extends object = Node>(...steps: Step<T>[]): Motion<T> {
  const round = sequence(...steps);
  return {
    begin(target, run) {
      let advance = round.begin(target, run);
      return (seconds) => {
        let left = seconds;
        for (;;) {
          const before = left;
          left = advance(left);
          if (left === GOING || run.stopped) return GOING;
          advance = round.begin(target, run);
          // Rounds without any length must let the frame end.
          if (left === before) return GOING;
        }
      };
    },
  };
}
