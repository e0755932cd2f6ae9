import { at, type Clip, type NumberKey, type PairKey, type Track } from '../rig';
import { looking, motion } from './stance';

/** How a monster gets about. */
export type Gait = keyof typeof gaits;

/** Swings between two values and back, without a stop. */
export function sway(length: number, one: number, other: number): NumberKey[] {
  return [at(0, one), at(length / 2, other), at(length, one)];
}

const walkLength = 0.56;

/** One foot's round of a walk: on the ground from front to back, through the air to the front. */
function stride(first: 'ground' | 'air'): Track {
  const half = walkLength / 2;
  const ground = (start: number) => [at(start, 16, 0, 'even'), at(start + half, -16, 0)];
  const air = (start: number) => at(start + half / 2, 2, 13);
  const tilt = (start: number) => [
    at(start, 0),
    at(start + half * 0.3, -28),
    at(start + half * 0.8, 18),
    at(start + half, 0),
  ];
  return first === 'ground'
    ? { move: [...ground(0), air(half), at(walkLength, 16, 0)], turn: tilt(half) }
    : { move: [at(0, -16, 0), air(0), ...ground(half)], turn: tilt(0) };
}

/** On its feet. */
const walks: Clip = {
  length: walkLength,
  bones: {
    mover: {
      move: [at(0, 0, 0), at(0.14, 0, 7), at(0.28, 0, 0), at(0.42, 0, 7), at(0.56, 0, 0)],
      size: [
        at(0, 1.05, 0.94),
        at(0.14, 0.97, 1.04),
        at(0.28, 1.05, 0.94),
        at(0.42, 0.97, 1.04),
        at(0.56, 1.05, 0.94),
      ],
    },
    torso: { turn: sway(walkLength, -7, -3) },
    head: { turn: sway(walkLength, 5, -1) },
    footFront: stride('ground'),
    footBack: stride('air'),
    armFront: { turn: sway(walkLength, -26, 24) },
    armBack: { turn: sway(walkLength, 28, -26) },
    tail: { turn: sway(walkLength, 12, -10) },
  },
};

/** Rocks from one side to the other and lifts the free foot, as penguins do. */
const waddles: Clip = {
  length: 0.64,
  bones: {
    mover: {
      turn: sway(0.64, 9, -9),
      move: [at(0, 0, 0), at(0.16, 0, 9), at(0.32, 0, 0), at(0.48, 0, 9), at(0.64, 0, 0)],
      size: [
        at(0, 1.04, 0.95),
        at(0.16, 0.97, 1.03),
        at(0.32, 1.04, 0.95),
        at(0.48, 0.97, 1.03),
        at(0.64, 1.04, 0.95),
      ],
    },
    torso: { turn: sway(0.64, -9, 1) },
    head: { turn: sway(0.64, -6, 6) },
  },
};

/** Trots: its back goes up when its front comes down. */
const trots: Clip = {
  length: 0.52,
  bones: {
    mover: {
      turn: [at(0, -5), at(0.13, 0), at(0.26, 6), at(0.39, 0), at(0.52, -5)],
      move: [at(0, 0, 1), at(0.13, 0, 10), at(0.26, 0, 1), at(0.39, 0, 10), at(0.52, 0, 1)],
      size: [
        at(0, 1.06, 0.93),
        at(0.13, 0.97, 1.03),
        at(0.26, 1.06, 0.93),
        at(0.39, 0.97, 1.03),
        at(0.52, 1.06, 0.93),
      ],
    },
    head: { turn: sway(0.52, 7, -5) },
  },
};

/** One leap after another, flat at every landing. */
const hops: Clip = {
  length: 0.5,
  bones: {
    mover: {
      move: [at(0, 0, 0), at(0.08, 0, 0, 'slower'), at(0.25, 0, 34, 'faster'), at(0.42, 0, 0), at(0.5, 0, 0)],
      size: [
        at(0, 1.18, 0.8),
        at(0.08, 1.1, 0.88, 'slower'),
        at(0.17, 0.86, 1.16),
        at(0.27, 0.98, 1.02),
        at(0.4, 0.9, 1.12),
        at(0.5, 1.18, 0.8),
      ],
    },
    torso: { turn: [at(0, -4), at(0.2, -12), at(0.4, 6), at(0.5, -4)] },
  },
};

/** Many quick little steps. */
const scuttles: Clip = {
  length: 0.36,
  bones: {
    mover: {
      turn: sway(0.36, 6, -6),
      move: [at(0, -3, 0), at(0.09, 0, 6), at(0.18, 3, 0), at(0.27, 0, 6), at(0.36, -3, 0)],
      size: [
        at(0, 1.08, 0.93),
        at(0.09, 0.96, 1.04),
        at(0.18, 1.08, 0.93),
        at(0.27, 0.96, 1.04),
        at(0.36, 1.08, 0.93),
      ],
    },
    torso: { turn: sway(0.36, -10, -2) },
  },
};

/** Hangs in the air and leans forwards. */
const floats: Clip = {
  length: 0.8,
  bones: {
    mover: {
      move: [at(0, 0, 6), at(0.4, 0, 18), at(0.8, 0, 6)],
      size: [at(0, 1, 1), at(0.2, 0.95, 1.06), at(0.6, 1.06, 0.94), at(0.8, 1, 1)],
    },
    torso: { turn: sway(0.8, -14, -9) },
    head: { turn: sway(0.8, 4, -6) },
    armFront: { turn: sway(0.8, -30, -10) },
    armBack: { turn: sway(0.8, -50, -30) },
  },
};

/** Wings beat two times in a round. */
function beating(clip: Clip): Clip {
  const { length, bones } = clip;
  const beat = (time: number): PairKey[] => [
    at(time, 1, 1),
    at(time + length / 8, 0.74, 1.05),
    at(time + length / 4, 1.08, 0.96),
  ];
  const size = [...beat(0), ...beat(length / 2), at(length, 1, 1)];
  return { ...clip, bones: { ...bones, torso: { ...bones?.torso, size } } };
}

export const gaits = { walks, waddles, trots, hops, scuttles, floats, flaps: beating(floats) };

export function flies(gait: Gait): boolean {
  return gait === 'floats' || gait === 'flaps';
}

/** Breathes, and blinks once in a while. */
const standing: Clip = {
  length: 1.4,
  bones: {
    torso: { size: [at(0.7, 1.035, 0.955)] },
    head: { move: [at(0.75, 0, -2)], turn: sway(1.4, -2, 2) },
    armFront: { turn: sway(1.4, 4, -5) },
    armBack: { turn: sway(1.4, -5, 5) },
    tail: { turn: sway(1.4, -8, 9) },
  },
  ...looking('shut', 0.94, 1.06, 1.4),
};

const hovering: Clip = {
  ...motion(
    1.6,
    [
      [0, { y: 4, lean: -2, head: 4, arm: 20, back: -20 }],
      [0.4, { squash: -0.03 }],
      [0.8, { y: 16, lean: 3, head: -4, arm: 4, back: -4 }],
      [1.2, { squash: 0.03 }],
      [1.6, { y: 4, lean: -2, head: 4, arm: 20, back: -20 }],
    ],
    looking('shut', 0.94, 1.06, 1.6),
  ),
};

/** How it waits: each at a pace of its own, so that a team does not breathe in step. */
export function waiting(gait: Gait, pace: number): Clip {
  const clip = flies(gait) ? hovering : standing;
  return stretched(gait === 'flaps' ? beating(clip) : clip, pace);
}

/** The same clip in more time, or less. */
function stretched(clip: Clip, pace: number): Clip {
  const slower = <Key extends PairKey | NumberKey>(keys?: readonly Key[]) =>
    keys?.map(([time, ...rest]) => [time * pace, ...rest] as unknown as Key);
  const bones = Object.entries(clip.bones ?? {}).map(([name, { move, turn, size }]) => [
    name,
    { move: slower(move), turn: slower(turn), size: slower(size) },
  ]);
  const fades = Object.entries(clip.fades ?? {}).map(([name, keys]) => [name, slower(keys)]);
  return { length: clip.length * pace, bones: Object.fromEntries(bones), fades: Object.fromEntries(fades) };
}
