/*
 * Holds the clips for being hit, dizzy, beaten or victorious, and for coming onto the field. Poses
 * at rising times go through motion(), together with extras for eyes, dust, stars or puff; `tint`
 * and `fade` are set beside its result and concern the whole figure. The times within a clip
 * depend on each other: in `die` the puff starts to show at 0.88, the figure starts to fade at 0.9
 * and is gone at 1.02, while the puff still covers it. Shift one and the others must move along,
 * as in fallFromTheSky, where the same steps come half a second later.
 */
import { at, type Clip, type Track } from '../rig';
import { dust, looking, motion } from './stance';

/** A round on an ellipse over the head, begun `from` of the way round. */
function orbit(length: number, from: number): Track {
  // Twelve straight pieces stand in for the curve; fewer would make the corners of the ring show.
  const steps = 12;
  // One key more than there are steps: the last repeats the place of the first after a full round,
  // so the ring closes without a jump when the clip repeats.
  const keys = Array.from({ length: steps + 1 }, (_, step) => {
    // With `from` at 1/3 a star begins at 120 degrees, at about (-19, 8). Three stars begun a
    // third apart keep that distance all the way, as they share length and direction.
    const angle = 2 * Math.PI * (from + step / steps);
    // For a length of 1.2 a key falls every 0.1. Begun at 0, the star is at (38, 0) first and at
    // (0, 9) by 0.3. The pace is `even`, since easing at each key would make the star stutter. The
    // places count from the star's bone, which hangs at the crown of the head.
    return at((length * step) / steps, 38 * Math.cos(angle), 9 * Math.sin(angle), 'even');
  });
  return { move: keys };
}

/**
 * Fully visible from start to end, for star parts that are hidden otherwise. The 1.2 is the length
 * of `dizz` and has to change with it; the three stars share this one array.
 */
const always = [at(0, 1), at(1.2, 1)];

/** What happens to every monster, whoever it is. */
export const fates = {
  underattack: {
    ...motion(
      0.36,
      [
        [0, { x: 0, y: 0, squash: 0, lean: 0, head: 0, ease: 'slower' }],
        [0.09, { x: -14, y: 3, squash: -0.12, lean: 16, head: 14, arm: 50, weapon: 20, back: -50, tail: 24 }],
        [0.22, { squash: 0.06, lean: -4, head: -6 }],
      ],
      looking('hurt', 0, 0.3, 0.36),
    ),
    tint: [
      [0, 'ffb3a8'],
      [0.12, 'ffc4bb'],
      [0.3, 'ffffff'],
    ],
  },

  /** Reels under a ring of stars. */
  dizz: motion(
    1.2,
    [
      [0, { lean: -7, head: 6, squash: 0, arm: -20, back: 20 }],
      [0.3, { head: 12, squash: 0.03 }],
      [0.6, { lean: 7, head: -6, squash: 0, arm: -6, back: 4 }],
      [0.9, { head: -12, squash: 0.03 }],
      [1.2, { lean: -7, head: 6, squash: 0, arm: -20, back: 20 }],
    ],
    looking('dizzy', 0, 1.2, 1.2),
    {
      bones: { star1: orbit(1.2, 0), star2: orbit(1.2, 1 / 3), star3: orbit(1.2, 2 / 3) },
      fades: { star1: always, star2: always, star3: always },
    },
  ),

  /** Tumbles over backwards, bounces once and is gone in a puff. */
  die: {
    ...motion(
      1.2,
      [
        [0, { x: 0, y: 0, roll: 0, ease: 'slower' }],
        [0.22, { x: -22, y: 34, squash: -0.08, head: 12, arm: 110, weapon: 30, back: -110, ease: 'faster' }],
        [0.46, { x: -40, y: 0, squash: 0.12, roll: 88, head: -10, ease: 'slower' }],
        [0.58, { x: -46, y: 10, squash: 0, roll: 80, ease: 'faster' }],
        [0.7, { x: -50, y: 0, roll: 90, head: 6, arm: 70, weapon: 10, back: -60, feet: 25 }],
        [0.9, { size: 1, ease: 'faster' }],
        [1.04, { size: 0.5 }],
        [1.2, { x: -50, y: 0, size: 0.5, roll: 90, head: 6, arm: 70, weapon: 10, back: -60, feet: 25 }],
      ],
      looking('dead', 0, 0.98, 1.2),
      {
        bones: {
          puff: {
            move: [at(0, -50, 6, 'hold'), at(1.2, -50, 6)],
            size: [at(0.88, 0.5, 0.5, 'slower'), at(1.2, 1.8, 1.8)],
          },
        },
        fades: { puff: [at(0.88, 0), at(0.96, 1), at(1.04, 0.9), at(1.2, 0)] },
      },
    ),
    fade: [at(0.9, 1), at(1.02, 0), at(1.2, 0)],
  },

  /** Jumps for joy. */
  win: motion(
    0.8,
    [
      [0, { arm: 60, weapon: 20, back: -60 }],
      [0.16, { y: 0, squash: 0.1, head: -4, arm: 40, weapon: 16, back: -40, tail: 18, ease: 'slower' }],
      [0.28, { squash: -0.07 }],
      [
        0.4,
        { y: 34, lean: 6, head: 10, arm: 118, weapon: 13, back: -118, tail: -24, feet: -26, ease: 'faster' },
      ],
      [0.62, { y: 0, squash: 0.1, head: -2, arm: 50, weapon: 15, back: -50 }],
      [0.8, { arm: 60, weapon: 20, back: -60 }],
    ],
    looking('shut', 0.3, 0.58, 0.8),
  ),
} satisfies Record<string, Clip>;

/** Flyers flutter to the ground before they lie there. */
export const fallFromTheSky: Clip = {
  ...motion(
    1.7,
    [
      [0, { x: 0, y: 6, roll: 0, ease: 'slower' }],
      [0.2, { x: -20, y: 26, roll: 30, squash: -0.08, arm: 110, back: -110, ease: 'faster' }],
      [0.5, { x: -30, y: 18, roll: 100 }],
      [0.8, { x: -36, y: 12, roll: 190 }],
      [1.1, { x: -40, y: 6, roll: 290 }],
      [1.3, { x: -44, y: 0, roll: 360, squash: 0.2 }],
      [1.42, { squash: 0.06, size: 1, ease: 'faster' }],
      [1.56, { size: 0.5 }],
      [1.7, { x: -44, y: 0, size: 0.5, roll: 360, arm: 110, back: -110 }],
    ],
    looking('dead', 0, 1.5, 1.7),
    {
      bones: {
        puff: {
          move: [at(0, -44, 6, 'hold'), at(1.7, -44, 6)],
          size: [at(1.38, 0.5, 0.5, 'slower'), at(1.7, 1.8, 1.8)],
        },
      },
      fades: { puff: [at(1.38, 0), at(1.46, 1), at(1.54, 0.9), at(1.7, 0)] },
    },
  ),
  fade: [at(1.4, 1), at(1.52, 0), at(1.7, 0)],
};

/** How monsters come to the field who don't walk in. */
export const entries = {
  /** Drops from above. */
  drops: motion(
    1,
    [
      [0, { y: 260, squash: -0.1, arm: 115, weapon: 15, back: -115, ease: 'faster' }],
      [0.4, { y: 0, squash: -0.1, arm: 115, weapon: 15, back: -115, ease: 'slower' }],
      [0.46, { squash: 0.22, arm: -10, weapon: -10, back: 10 }],
      [0.56, { y: 18, squash: -0.05, ease: 'faster' }],
      [0.7, { y: 0, squash: 0.08 }],
      [0.84, { squash: 0 }],
    ],
    dust(0.4),
  ),
  /** Grows out of the ground. */
  sprouts: motion(
    1,
    [
      [0, { size: 0.05, ease: 'hold' }],
      [0.14, { size: 0.1, ease: 'slower' }],
      [0.4, { size: 1, squash: -0.18 }],
      [0.54, { squash: 0.12 }],
      [0.68, { squash: -0.06 }],
      [0.82, { squash: 0.03 }],
    ],
    dust(0.1),
  ),
  /** Glides in on a long curve, again and again until it is there. */
  glides: motion(0.8, [
    [0, { y: 10, lean: -20, head: 12, squash: 0.05, arm: -20, back: -50 }],
    [0.2, { squash: -0.05 }],
    [0.4, { y: 24, lean: -12, head: 6, squash: 0.06, arm: 0, back: -30 }],
    [0.6, { squash: -0.05 }],
    [0.8, { y: 10, lean: -20, head: 12, squash: 0.05, arm: -20, back: -50 }],
  ]),
} satisfies Record<string, Clip>;
