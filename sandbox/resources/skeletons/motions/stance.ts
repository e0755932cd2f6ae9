import type { Mood } from '../../eyes';
import { at, type Clip, type Ease, type NumberKey, type PairKey, type Track } from '../rig';

/**
 * How a monster stands at a moment. Angles are degrees back from where it looks, or forwards below 0.
 * What a stance leaves out goes on to the next one that tells it; the first and last moment are at rest.
 */
export interface Stance {
  /** Where its feet are. */
  x?: number;
  y?: number;
  /** Wider and flatter by that share, or narrower and taller below 0. */
  squash?: number;
  size?: number;
  /** The whole monster about its middle. */
  roll?: number;
  lean?: number;
  head?: number;
  /** The arm with the weapon, up and to the front; then the direction of the weapon, and the other arm. */
  arm?: number;
  weapon?: number;
  back?: number;
  tail?: number;
  /** Both feet, as they hang in a jump. */
  feet?: number;
  ease?: Ease;
}

export type StanceAt = readonly [time: number, stance: Stance];

/** What else is seen in a clip. */
export interface Extra {
  bones?: Record<string, Track>;
  fades?: Record<string, readonly NumberKey[]>;
}

/** A clip from a few stances. */
export function motion(length: number, stances: readonly StanceAt[], ...extras: Extra[]): Clip {
  const numbers = (read: (stance: Stance) => number | undefined): NumberKey[] | undefined => {
    const keys = stances.flatMap(([time, stance]): NumberKey[] => {
      const value = read(stance);
      return value === undefined ? [] : [[time, value, stance.ease]];
    });
    return keys.length > 0 ? keys : undefined;
  };
  let arm = 0;
  const hand = numbers((stance) => {
    arm = stance.arm ?? arm;
    return stance.weapon === undefined ? undefined : stance.weapon - arm;
  });
  const bones: Record<string, Track> = {
    mover: { move: way(stances), size: sizes(stances) },
    middle: { turn: numbers(({ roll }) => roll) },
    torso: { turn: numbers(({ lean }) => lean) },
    head: { turn: numbers(({ head }) => head) },
    armFront: { turn: numbers((stance) => stance.arm) },
    hand: { turn: hand },
    armBack: { turn: numbers(({ back }) => back) },
    tail: { turn: numbers(({ tail }) => tail) },
    footFront: { turn: numbers(({ feet }) => feet) },
    footBack: { turn: numbers(({ feet }) => feet && 1.2 * feet) },
  };
  return {
    length,
    bones: Object.assign(bones, ...extras.map((extra) => extra.bones)),
    fades: Object.assign({}, ...extras.map((extra) => extra.fades)),
  };
}

function way(stances: readonly StanceAt[]): PairKey[] | undefined {
  let [x, y] = [0, 0];
  const keys: PairKey[] = [];
  for (const [time, stance] of stances) {
    if (stance.x === undefined && stance.y === undefined) continue;
    [x, y] = [stance.x ?? x, stance.y ?? y];
    keys.push([time, x, y, stance.ease]);
  }
  return keys.length > 0 ? keys : undefined;
}

function sizes(stances: readonly StanceAt[]): PairKey[] | undefined {
  let size = 1;
  const keys: PairKey[] = [];
  for (const [time, stance] of stances) {
    if (stance.squash === undefined && stance.size === undefined) continue;
    const squash = stance.squash ?? 0;
    size = stance.size ?? size;
    keys.push([time, size * (1 + squash), size * (1 - 1.25 * squash), stance.ease]);
  }
  return keys.length > 0 ? keys : undefined;
}

/** Fires the events of a blow. */
export function hitting(clip: Clip, ...times: number[]): Clip {
  return { ...clip, events: { hit: times } };
}

/** Seen from one moment to another, and at no other time. */
export function seen(from: number, to: number, length: number): NumberKey[] {
  const before = from > 0 ? [at(0, 0, 'hold'), at(from, 1, 'hold')] : [at(0, 1, 'hold')];
  return to < length ? [...before, at(to, 0, 'hold'), at(length, 0)] : [...before, at(length, 1)];
}

/** Wears other eyes for a while. */
export function looking(mood: Mood, from: number, to: number, length: number): Extra {
  return { fades: { [mood]: seen(from, to, length) } };
}

/** The way of a blade through the air; only those who have one leave it. */
export function slashing(time: number, upwards = false): Extra {
  const [start, end] = upwards ? [-30, 40] : [40, -20];
  const side = upwards ? -1 : 1;
  return {
    bones: {
      slash: {
        turn: [at(0, start, 'hold'), at(time - 0.08, start, 'slower'), at(time + 0.12, end)],
        size: [
          at(0, 0.6, 0.6 * side, 'hold'),
          at(time - 0.08, 0.6, 0.6 * side, 'slower'),
          at(time + 0.08, 1.05, 1.05 * side),
          at(time + 0.3, 1.05, 1.05 * side),
        ],
      },
    },
    fades: { slash: [at(time - 0.08, 0), at(time - 0.03, 1), at(time + 0.04, 1), at(time + 0.17, 0)] },
  };
}

/** Dust under the feet. */
export function dust(time: number, x = 0): Extra {
  return {
    bones: {
      puff: {
        move: [at(0, x, 0, 'hold'), at(time, x, 0), at(time + 0.36, x, 0)],
        size: [at(time, 0.5, 0.3, 'slower'), at(time + 0.35, 1.9, 1.1)],
      },
    },
    fades: { puff: [at(time, 0), at(time + 0.04, 0.95), at(time + 0.14, 0.8), at(time + 0.36, 0)] },
  };
}

/** Light gathers at the point from which spells fly, and leaves with them. */
export function conjuring(from: number, release: number): Extra {
  return {
    bones: {
      spell: {
        size: [at(from, 0.2, 0.2), at(release - 0.05, 1.1, 1.1, 'slower'), at(release + 0.07, 1.9, 1.9)],
        turn: [at(from, 0, 'even'), at(release + 0.07, 120)],
      },
    },
    fades: { spell: [at(from, 0), at(from + 0.08, 1), at(release, 1), at(release + 0.07, 0)] },
  };
}

/** Rays behind the monster: sizes and opacities at moments. */
export function shining(length: number, ...keys: readonly (readonly [number, number, number])[]): Extra {
  return {
    bones: {
      aura: {
        turn: [at(0, 0, 'even'), at(length, 55 * length)],
        size: keys.map(([time, size]): PairKey => [time, size, size]),
      },
    },
    fades: { aura: keys.map(([time, , alpha]): NumberKey => [time, alpha]) },
  };
}

/** What it holds leaves the hand and is back some time later. */
export function lettingGo(from: number, to: number): Extra {
  return {
    fades: { weapon: [at(0, 1, 'hold'), at(from, 0, 'hold'), at(to, 0), at(to + 0.1, 1)] },
  };
}
