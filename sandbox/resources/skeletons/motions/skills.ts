/*
 * Holds the motions for skills, each made of timed poses plus extras for glow, eyes, dust or
 * smoke; hitting() adds the moment of the blow, set close to the pose that lands it. Some clips
 * are links of a chain and must meet at the ends. `collapse` ends in the pose where `ember` begins
 * and ends, and `rise` starts at the same height and size. `toss` hides the weapon at 0.63,
 * `await` keeps it hidden, and `catching` has no such fade. Clips that repeat end in their first
 * pose, or they would jump.
 */
import { at, type Clip, type NumberKey, type PairKey } from '../rig';
import { conjuring, dust, type Extra, hitting, looking, motion, shining, slashing } from './stance';

/** Bursts forwards, with the wind and the dust behind it. */
const running: Extra = {
  bones: {
    wind1: { move: [at(0, 0, 0, 'even'), at(0.18, -50, 0, 'hold'), at(0.36, 0, 0)] },
    wind2: { move: [at(0, -26, 0, 'even'), at(0.36, -70, 0)] },
    puff: { move: [at(0, -30, 0, 'even'), at(0.36, -90, 4)], size: [at(0, 0.5, 0.5), at(0.36, 1.1, 1.1)] },
    footFront: {
      move: [at(0, 14, 2), at(0.09, 0, 12), at(0.18, -14, 2), at(0.27, 0, 0), at(0.36, 14, 2)],
      turn: [at(0, 20), at(0.18, -40), at(0.36, 20)],
    },
    footBack: {
      move: [at(0, -14, 2), at(0.09, 0, 0), at(0.18, 14, 2), at(0.27, 0, 12), at(0.36, -14, 2)],
      turn: [at(0, -40), at(0.18, 20), at(0.36, -40)],
    },
  },
  fades: {
    wind1: [at(0, 0.9), at(0.18, 0), at(0.36, 0.9)],
    wind2: [at(0, 0.9), at(0.36, 0)],
    puff: [at(0, 0.9), at(0.36, 0)],
  },
};

/** Goes up in smoke, or comes out of it. */
function smoke(time: number): Extra {
  // The puff waits at height 20, unseen until `time`. It is full 0.06 later, grows from 0.6 to 2.4
  // within 0.4, and has faded out at 0.42. The last key lies at `time` + 0.5, so the clip should
  // last at least that long. `vanish` starts it at 0.34: the puff is full at 0.4, the figure is
  // gone behind it at 0.44, and the last key at 0.84 still fits into 0.9. `pounce` starts it at 0,
  // while the figure fades in until 0.1.
  return {
    bones: {
      puff: {
        move: [at(0, 0, 20, 'hold'), at(time + 0.5, 0, 20)],
        size: [at(time, 0.6, 0.6, 'slower'), at(time + 0.4, 2.4, 2.4)],
      },
    },
    fades: { puff: [at(time, 0), at(time + 0.06, 1), at(time + 0.2, 0.9), at(time + 0.42, 0)] },
  };
}

/**
 * Makes the `fade` of the whole figure, unlike `fades`, which names single parts. It is spread
 * over a finished clip and would replace a `fade` already there. Keys have to be given in order of
 * time. `vanish` goes from 1 at 0.34 to 0 at 0.44 and repeats the 0 at its end, and `pounce`
 * begins at 0, so the figure stays unseen from one clip to the next although its pose changes
 * between them.
 */
const faded = (...keys: NumberKey[]) => ({ fade: keys });

/** A loop that floats with its arms raised. */
function hovering(length: number, ...extras: Extra[]): Clip {
  // The first and last pose are the same, so the loop closes; the middle one is highest, at 17
  // against 8. Extras bring times of their own and don't follow `length`: `channel` and `drumming`
  // therefore pass 1.2 to each of them too. `drumming` strikes at 0.3, when its glow is at its
  // largest. `settle` begins at height 10 with the arm at 104, between the poses here, so it can
  // follow from anywhere in the loop with just a small step. Change these poses and its start
  // should move along.
  return motion(
    length,
    [
      [0, { y: 8, squash: -0.02, lean: 3, head: 6, arm: 108, weapon: 26, back: -108, feet: -14 }],
      [length / 2, { y: 17, squash: 0.02, lean: -3, head: 2, arm: 96, weapon: 20, back: -96, feet: -24 }],
      [length, { y: 8, squash: -0.02, lean: 3, head: 6, arm: 108, weapon: 26, back: -108, feet: -14 }],
    ],
    ...extras,
  );
}

/** Turns on the spot by showing its other side; it never gets thin. */
const turning: PairKey[] = [
  at(0, 1, 1),
  at(0.12, 0.72, 1.04, 'hold'),
  at(0.125, -0.72, 1.04),
  at(0.24, -1, 1),
  at(0.36, -0.72, 1.04, 'hold'),
  at(0.365, 0.72, 1.04),
  at(0.48, 1, 1),
];

/** What star skills and passives are made of. Those that strike have the event. */
export const skills = {
  /** Gathers strength, with its eyes shut. */
  gather: motion(
    1.1,
    [
      [0.3, { squash: 0.14, lean: -8, head: -8, arm: -34, weapon: -18, back: 30, tail: 20 }],
      [0.42, { x: -2 }],
      [0.5, { x: 2 }],
      [0.58, { x: -3 }],
      [0.66, { x: 3 }],
      [0.74, { x: 0, squash: 0.18, lean: -10, arm: -40, back: 34, ease: 'slower' }],
      [0.9, { y: 12, squash: -0.1, lean: 8, head: 10, arm: 90, weapon: 30, back: -90, tail: -24, feet: -20 }],
      [1.04, { y: 0, squash: 0.06, lean: 0 }],
    ],
    shining(1.1, [0, 1.2, 0], [0.4, 0.8, 0.7], [0.74, 0.5, 0.9], [0.9, 1.2, 1], [1.1, 1.3, 0]),
    looking('shut', 0.16, 0.78, 1.1),
  ),

  /** Gathers strength and lets it out upwards. */
  release: hitting(
    motion(
      1.1,
      [
        [
          0.4,
          { squash: 0.16, lean: -8, head: -8, arm: -40, weapon: -60, back: 30, tail: 20, ease: 'faster' },
        ],
        [0.56, { squash: -0.1 }],
        [
          0.6,
          {
            y: 26,
            lean: 8,
            head: 12,
            arm: 112,
            weapon: 18,
            back: -112,
            tail: -30,
            feet: -24,
            ease: 'slower',
          },
        ],
        [0.82, { y: 24, squash: 0, arm: 108, weapon: 18, back: -108, ease: 'faster' }],
        [0.97, { y: 0, squash: 0.1 }],
      ],
      shining(1.1, [0, 1.1, 0], [0.4, 0.5, 0.75], [0.62, 1.25, 1], [1.05, 1.35, 0]),
      looking('shut', 0.1, 0.5, 1.1),
    ),
    0.62,
  ),

  /** Casts the largest spell it knows. */
  conjure: hitting(
    motion(
      1.1,
      [
        [
          0.5,
          {
            y: 12,
            squash: -0.08,
            lean: 12,
            head: 10,
            arm: 104,
            weapon: 30,
            back: -90,
            feet: -20,
            ease: 'faster',
          },
        ],
        [
          0.62,
          { x: 18, y: 0, squash: 0.12, lean: -18, head: -8, arm: 36, weapon: -50, back: 40, ease: 'slower' },
        ],
        [0.85, { x: 14, squash: 0, lean: -10, arm: 34, weapon: -44 }],
      ],
      conjuring(0.06, 0.62),
      shining(1.1, [0, 0.4, 0], [0.5, 0.85, 0.85], [0.9, 1.1, 0]),
    ),
    0.62,
  ),

  /** Shakes all over and shoots at everybody. */
  volley: hitting(
    motion(1.1, [
      [0.34, { squash: 0.2, lean: -6, head: -10, arm: -30, back: 30, ease: 'faster' }],
      [
        0.48,
        {
          y: 16,
          squash: -0.18,
          lean: 8,
          head: 10,
          arm: 90,
          weapon: 20,
          back: -90,
          feet: -20,
          ease: 'slower',
        },
      ],
      [0.58, { x: -6, squash: 0.06 }],
      [0.66, { x: 6, squash: -0.06 }],
      [0.74, { x: -5, squash: 0.05 }],
      [0.82, { x: 0, y: 10, squash: -0.04 }],
      [0.98, { y: 0, squash: 0.1, lean: 0 }],
    ]),
    0.5,
  ),

  /** Roars until the ground trembles. */
  roar: hitting(
    motion(
      1.1,
      [
        [
          0.36,
          {
            x: -12,
            squash: -0.06,
            lean: 20,
            head: 14,
            arm: -30,
            weapon: -20,
            back: 20,
            tail: -20,
            ease: 'faster',
          },
        ],
        [
          0.5,
          {
            x: 18,
            squash: 0.14,
            lean: -20,
            head: -16,
            arm: 60,
            weapon: 20,
            back: -70,
            tail: 30,
            ease: 'slower',
          },
        ],
        [0.56, { head: -10 }],
        [0.62, { head: -18 }],
        [0.68, { head: -10 }],
        [0.74, { head: -18 }],
        [0.86, { x: 12, squash: 0.08, lean: -14, arm: 50, weapon: 10, back: -60 }],
      ],
      shining(1.1, [0.4, 0.5, 0], [0.54, 1.1, 0.95], [0.72, 1, 0.7], [1, 1.5, 0]),
      looking('shut', 0.3, 0.9, 1.1),
    ),
    0.52,
  ),

  /** Whirls round and hits with the swing. */
  whirl: hitting(
    motion(
      0.72,
      [
        [0.1, { x: 4, y: 4, lean: -6, arm: 70, weapon: -60, back: -70, tail: -20 }],
        [0.36, { x: 26, y: 10, lean: 6, arm: 74, weapon: -60, back: -74, tail: 30 }],
        [0.56, { x: 16, y: 4, arm: 50, weapon: -50, back: -40 }],
      ],
      { bones: { middle: { size: turning } } },
      slashing(0.36),
    ),
    0.36,
  ),

  /** Leaps up and comes down with all its weight. */
  slam: hitting(
    motion(
      1,
      [
        [0.16, { squash: 0.16, arm: -30, ease: 'slower' }],
        [0.28, { squash: -0.12 }],
        [
          0.38,
          { x: 20, y: 62, lean: 18, arm: 115, weapon: 43, back: -140, tail: -30, feet: -30, ease: 'faster' },
        ],
        [0.53, { x: 34, y: 0, squash: 0.24, lean: -22, arm: 20, weapon: -70, back: 20, tail: 30, feet: 0 }],
        [0.74, { x: 30, squash: 0, lean: -10, arm: 10, weapon: -60 }],
      ],
      dust(0.53, 34),
      slashing(0.52),
    ),
    0.54,
  ),

  /** Runs so fast that the wind shows: repeats while it dashes. */
  dash: motion(
    0.36,
    [
      [0, { y: 4, squash: 0.05, lean: -26, head: 16, arm: -40, weapon: -70, back: -70, tail: 40 }],
      [0.18, { y: 9, squash: -0.04, lean: -22, head: 12, arm: -30, weapon: -64, back: -60, tail: 30 }],
      [0.36, { y: 4, squash: 0.05, lean: -26, head: 16, arm: -40, weapon: -70, back: -70, tail: 40 }],
    ],
    running,
  ),

  /** Crouches, and is across the field in one leap. */
  rush: motion(
    0.62,
    [
      [0.18, { squash: 0.16, lean: 8, head: -8, arm: 24, weapon: 10, back: 24, tail: -20, ease: 'faster' }],
      [
        0.3,
        { y: 7, squash: -0.08, lean: -28, head: 16, arm: -44, weapon: -72, back: -72, tail: 40, feet: -30 },
      ],
      [0.52, { y: 9, squash: -0.04, lean: -24, head: 14, arm: -36, weapon: -66, back: -64, tail: 34 }],
    ],
    dust(0.2),
  ),

  /** Keeps a long spell up: repeats. */
  channel: hovering(
    1.2,
    shining(1.2, [0, 0.75, 0.8], [0.6, 0.95, 0.95], [1.2, 0.75, 0.8]),
    looking('shut', 0, 1.2, 1.2),
  ),

  /** The same, with a beat at every round. */
  drumming: hitting(
    hovering(1.2, shining(1.2, [0, 0.7, 0.7], [0.3, 1.05, 1], [1.2, 0.7, 0.7]), looking('shut', 0, 1.2, 1.2)),
    0.3,
  ),

  /** Chomps without a pause: repeats. */
  devour: motion(0.48, [
    [0, { x: 20, lean: 6, head: 12, squash: -0.05, arm: 40, back: 20, ease: 'faster' }],
    [0.12, { x: 40, lean: -24, head: -18, squash: 0.1, ease: 'slower' }],
    [0.24, { x: 24, lean: 4, head: 12, squash: -0.05, ease: 'faster' }],
    [0.36, { x: 42, lean: -20, head: -16, squash: 0.1, ease: 'slower' }],
    [0.48, { x: 20, lean: 6, head: 12, squash: -0.05, arm: 40, back: 20 }],
  ]),

  /** Comes down again after a long spell. */
  settle: motion(
    1,
    [
      [0, { y: 10, arm: 104, weapon: 24, back: -104, feet: -18, ease: 'faster' }],
      [0.22, { y: 0, squash: 0.16, arm: 30, weapon: 10, back: -20, feet: 0 }],
      [0.4, { squash: -0.05, arm: 0, head: 8 }],
      [0.56, { squash: 0.03, head: 0 }],
    ],
    dust(0.22),
  ),

  /** Makes itself small and hard, and its friends too. */
  withdraw: hitting(
    motion(
      1.1,
      [
        [0.3, { y: 8, squash: -0.08, lean: 6, ease: 'faster' }],
        [0.46, { y: 0, squash: 0.2, lean: 0, head: -10 }],
        [0.62, { squash: 0.14 }],
        [0.9, { squash: 0.18 }],
      ],
      dust(0.46),
      shining(1.1, [0.4, 0.5, 0], [0.56, 1.1, 0.95], [1.1, 0.9, 0.8]),
      looking('shut', 0.4, 1.1, 1.1),
    ),
    0.5,
  ),
  /** Stays so: repeats. */
  shelter: motion(
    1.2,
    [
      [0, { squash: 0.18, head: -10 }],
      [0.6, { squash: 0.13, head: -10 }],
      [1.2, { squash: 0.18, head: -10 }],
    ],
    shining(1.2, [0, 0.9, 0.8], [0.6, 1, 0.95], [1.2, 0.9, 0.8]),
    looking('shut', 0, 1.2, 1.2),
  ),
  /** Jumps about and makes faces until all look at it. */
  taunt: hitting(
    motion(0.9, [
      [0.16, { y: 20, lean: 12, roll: 8, squash: -0.06, arm: 100, weapon: 30, back: -100 }],
      [0.3, { y: 0, lean: -12, roll: 0, squash: 0.1 }],
      [0.46, { y: 20, lean: -12, roll: -8, squash: -0.06 }],
      [0.6, { y: 0, lean: 12, roll: 0, squash: 0.1, arm: 60, back: -60 }],
    ]),
    0.46,
  ),

  /** Vanishes in a puff. */
  vanish: {
    ...motion(
      0.9,
      [
        [0.2, { squash: 0.16, lean: -8, arm: -20, ease: 'faster' }],
        [0.36, { y: 22, squash: -0.14, size: 1, arm: 100, back: -100, feet: -20 }],
        [0.9, { y: 22, size: 0.4 }],
      ],
      smoke(0.34),
    ),
    ...faded(at(0.34, 1), at(0.44, 0), at(0.9, 0)),
  },
  /** Is there again, above the enemy, and strikes. */
  pounce: {
    ...hitting(
      motion(
        0.72,
        [
          [0, { x: -6, y: 46, squash: -0.1, lean: 18, arm: 115, weapon: 43, back: -100, feet: -30 }],
          [0.16, { x: 0, y: 50, ease: 'faster' }],
          [
            0.34,
            { x: 16, y: 0, squash: 0.2, lean: -22, arm: 20, weapon: -70, back: 30, feet: 0, ease: 'slower' },
          ],
          [0.52, { squash: 0, lean: -10, arm: 8, weapon: -60 }],
        ],
        smoke(0),
        slashing(0.34),
      ),
      0.35,
    ),
    ...faded(at(0, 0), at(0.1, 1)),
  },

  /** Falls into itself, to begin anew. */
  collapse: motion(
    0.9,
    [
      [0.25, { squash: 0.16 }],
      [0.3, { y: 10, roll: 10 }],
      [0.9, { y: 20, size: 0.62, roll: -30, arm: 60, weapon: 18, back: -40 }],
    ],
    shining(0.9, [0.3, 0.4, 0], [0.9, 0.9, 1]),
    looking('dead', 0, 0.9, 0.9),
  ),
  /** Floats in its glow: repeats. */
  ember: motion(
    1.2,
    [
      [0, { y: 20, size: 0.62, roll: -30, arm: 60, weapon: 18, back: -40 }],
      [0.6, { y: 28, size: 0.66, roll: 30 }],
      [1.2, { y: 20, size: 0.62, roll: -30, arm: 60, weapon: 18, back: -40 }],
    ],
    shining(1.2, [0, 0.9, 1], [0.6, 1.05, 1], [1.2, 0.9, 1]),
    looking('shut', 0, 1.2, 1.2),
  ),
  /** Bursts out of its glow. */
  rise: motion(
    0.9,
    [
      [0, { y: 20, size: 0.62, arm: 60, weapon: 18, back: -40 }],
      [0.25, { y: 16, size: 0.5, ease: 'faster' }],
      [0.42, { y: 34, size: 1.15, arm: 115, weapon: 18, back: -115, ease: 'slower' }],
      [0.6, { size: 1, squash: -0.04 }],
      [0.68, { y: 0, squash: 0.1, arm: 60, weapon: 10, back: -60 }],
    ],
    shining(0.9, [0, 0.9, 1], [0.25, 0.6, 1], [0.45, 1.4, 1], [0.8, 1.5, 0]),
  ),

  /** Throws what it holds with all its strength. */
  toss: hitting(
    motion(
      1.1,
      [
        [
          0.46,
          {
            x: -18,
            squash: 0.12,
            lean: 20,
            head: -12,
            arm: 150,
            weapon: 90,
            back: 60,
            tail: -20,
            ease: 'faster',
          },
        ],
        [
          0.62,
          {
            x: 20,
            squash: -0.1,
            lean: -26,
            head: 16,
            arm: 36,
            weapon: -50,
            back: -60,
            tail: 30,
            ease: 'slower',
          },
        ],
        [0.8, { x: 24, squash: 0.06, lean: -18, arm: 0 }],
        [1.1, { x: 6, squash: 0, lean: -10, head: 10, arm: 60 }],
      ],
      { fades: { weapon: [at(0.62, 1, 'hold'), at(0.63, 0), at(1.1, 0)] } },
    ),
    0.62,
  ),
  /** Looks after what it has thrown. */
  await: motion(
    0.8,
    [
      [0, { x: 6, lean: -10, head: 10, arm: 60 }],
      [0.5, { x: 2, lean: -4, head: 14, arm: 90 }],
      [0.8, { x: 0, lean: 0, head: 10, arm: 100 }],
    ],
    { fades: { weapon: [at(0, 0), at(0.8, 0)] } },
  ),
  /** Catches it again. */
  catching: motion(0.6, [
    [0, { arm: 100, weapon: 50, head: 8 }],
    [0.16, { x: -16, squash: 0.08, lean: 16, arm: 80, weapon: 40, ease: 'slower' }],
    [0.36, { x: -8, squash: 0, lean: 4, arm: 30 }],
  ]),
  /** Pleased with itself. */
  cheer: motion(
    0.8,
    [
      [0.16, { squash: 0.1, arm: 40, back: -40 }],
      [0.36, { y: 24, squash: -0.08, arm: 115, weapon: 20, back: -115, feet: -26, ease: 'faster' }],
      [0.54, { y: 0, squash: 0.1, arm: 60, back: -60, feet: 0 }],
    ],
    looking('shut', 0.2, 0.6, 0.8),
  ),
} satisfies Record<string, Clip>;
