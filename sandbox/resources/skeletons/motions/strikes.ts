import { at, type Clip } from '../rig';
import { conjuring, dust, hitting, lettingGo, looking, motion, seen, shining, slashing } from './stance';

/** Blows, shots, spells and help for friends. The blow falls, or the shot leaves, at the event. */
export const strikes = {
  /** Draws back, lunges and brings its weapon down. */
  swing: hitting(
    motion(
      0.8,
      [
        [
          0.22,
          {
            x: -16,
            squash: 0.1,
            lean: 12,
            head: -8,
            arm: 110,
            weapon: 40,
            back: -40,
            tail: -15,
            ease: 'faster',
          },
        ],
        [0.32, { squash: -0.08 }],
        [0.37, { x: 34, lean: -20, head: 12, arm: 22, weapon: -70, back: 50, tail: 30, ease: 'slower' }],
        [0.42, { squash: 0.13 }],
        [0.54, { x: 28, lean: -14, squash: 0, arm: 4, weapon: -58, head: 4, tail: -6 }],
      ],
      slashing(0.38),
    ),
    0.38,
  ),

  /** Swings upwards from below. */
  uppercut: hitting(
    motion(
      0.7,
      [
        [0.16, { x: -8, squash: 0.14, lean: -16, arm: -60, weapon: -92, tail: 20, ease: 'faster' }],
        [
          0.3,
          {
            x: 26,
            y: 14,
            squash: -0.1,
            lean: 14,
            arm: 100,
            weapon: 28,
            back: -50,
            tail: -25,
            ease: 'slower',
          },
        ],
        [0.46, { x: 24, y: 0, squash: 0.1, lean: 4, arm: 85, weapon: 25 }],
        [0.58, { squash: 0 }],
      ],
      slashing(0.3, true),
    ),
    0.3,
  ),

  /** Stabs forwards, low and quick. */
  thrust: hitting(
    motion(0.8, [
      [
        0.24,
        {
          x: -20,
          squash: 0.08,
          lean: 16,
          head: -12,
          arm: -38,
          weapon: -64,
          back: 30,
          tail: -20,
          ease: 'faster',
        },
      ],
      [
        0.36,
        {
          x: 40,
          squash: -0.06,
          lean: -22,
          head: 16,
          arm: 46,
          weapon: -64,
          back: -70,
          tail: 34,
          ease: 'slower',
        },
      ],
      [0.46, { x: 44, squash: 0.06, arm: 50 }],
      [0.58, { x: 20, squash: 0, lean: -6, arm: 10, weapon: -40 }],
    ]),
    0.36,
  ),

  /** Two quick strokes of its paws. */
  scratch: hitting(
    motion(
      0.7,
      [
        [
          0.16,
          { x: -8, y: 4, squash: -0.05, lean: 12, arm: 130, weapon: 80, back: 60, tail: -24, ease: 'faster' },
        ],
        [
          0.3,
          {
            x: 36,
            y: 0,
            squash: 0.1,
            lean: -24,
            head: 12,
            arm: 20,
            weapon: -20,
            back: 150,
            tail: 30,
            ease: 'slower',
          },
        ],
        [0.42, { x: 40, squash: -0.04, lean: -8, arm: 60, back: 30 }],
        [0.54, { x: 20, squash: 0, lean: 0, arm: 10 }],
      ],
      slashing(0.3),
    ),
    0.3,
  ),

  /** Butts with the whole body. */
  butt: hitting(
    motion(
      0.8,
      [
        [0.22, { x: -20, squash: -0.1, lean: 14, arm: 30, weapon: 20, back: -20, tail: -20, ease: 'faster' }],
        [0.3, { squash: 0.12 }],
        [
          0.36,
          {
            x: 44,
            y: 6,
            squash: -0.14,
            lean: -34,
            head: -16,
            arm: -70,
            weapon: -50,
            back: -60,
            tail: 30,
            ease: 'slower',
          },
        ],
        [0.5, { x: 20, y: 12, squash: 0, lean: -8, head: 0 }],
        [0.62, { x: 10, y: 0, squash: 0.06 }],
      ],
      looking('shut', 0.26, 0.5, 0.8),
    ),
    0.36,
  ),

  /** Opens wide and snaps. */
  bite: hitting(
    motion(0.8, [
      [
        0.24,
        { x: -14, y: 4, squash: -0.08, lean: 18, head: 16, tail: -20, arm: 40, back: 30, ease: 'faster' },
      ],
      [0.36, { x: 40, y: 0, squash: 0.1, lean: -26, head: -22, tail: 30, arm: -20, ease: 'slower' }],
      [0.44, { x: 36, squash: -0.05, lean: -14, head: 4 }],
      [0.52, { x: 38, squash: 0.05, lean: -22, head: -14 }],
      [0.62, { x: 14, squash: 0, lean: 0, head: 0 }],
    ]),
    0.36,
  ),

  /** Shoots out its tongue. */
  lash: hitting(
    motion(
      0.8,
      [
        [0.22, { x: -10, squash: 0.1, lean: 12, head: 10, arm: -20, back: 20, ease: 'faster' }],
        [0.34, { x: 16, squash: -0.08, lean: -14, head: -2, arm: 30, back: -50, ease: 'slower' }],
        [0.5, { x: 12, lean: -10 }],
        [0.6, { x: -4, squash: 0.06, lean: 4, head: 6 }],
      ],
      {
        bones: {
          tongue: {
            size: [
              at(0.24, 0.1, 1, 'slower'),
              at(0.36, 1, 1),
              at(0.44, 1.04, 0.9, 'faster'),
              at(0.58, 0.1, 1),
            ],
          },
        },
        fades: { tongue: seen(0.24, 0.58, 0.8) },
      },
    ),
    0.36,
  ),

  /** Takes aim, lets go and is pushed back a little. */
  shoot: hitting(
    motion(0.8, [
      [0.1, { arm: 40, weapon: 22, lean: 2 }],
      [
        0.32,
        {
          x: -6,
          squash: 0.07,
          lean: 10,
          head: -8,
          arm: 50,
          weapon: 26,
          back: -75,
          tail: -16,
          ease: 'faster',
        },
      ],
      [
        0.38,
        { x: 6, squash: -0.08, lean: -8, head: 6, arm: 46, weapon: 10, back: 20, tail: 20, ease: 'slower' },
      ],
      [0.48, { x: -12, squash: 0.05, lean: 8, arm: 60, weapon: 44 }],
      [0.64, { x: -2, squash: 0, lean: 0, arm: 20, weapon: 12 }],
    ]),
    0.37,
  ),

  /** Throws what it holds. */
  hurl: hitting(
    motion(
      0.8,
      [
        [
          0.24,
          {
            x: -14,
            squash: 0.08,
            lean: 18,
            head: -10,
            arm: 138,
            weapon: 70,
            back: 50,
            tail: -20,
            ease: 'faster',
          },
        ],
        [
          0.37,
          {
            x: 18,
            squash: -0.08,
            lean: -22,
            head: 14,
            arm: 36,
            weapon: -50,
            back: -50,
            tail: 30,
            ease: 'slower',
          },
        ],
        [0.5, { x: 22, squash: 0.06, lean: -14, arm: 0, weapon: -50 }],
        [0.64, { x: 8, squash: 0, lean: 0 }],
      ],
      lettingGo(0.37, 0.62),
    ),
    0.37,
  ),

  /** Draws a deep breath and lets it out in one go. */
  spit: hitting(
    motion(0.8, [
      [0.28, { x: -8, squash: -0.14, lean: 14, head: 12, arm: 20, back: -30, tail: -14, ease: 'faster' }],
      [0.37, { x: 12, squash: 0.15, lean: -16, head: -14, arm: -10, back: 30, tail: 20, ease: 'slower' }],
      [0.47, { x: -10, squash: -0.05, lean: 6, head: 4 }],
      [0.62, { x: 0, squash: 0.03, lean: 0 }],
    ]),
    0.37,
  ),

  /** Beats its wings once and sends something flying. */
  flap: hitting(
    motion(0.8, [
      [0.26, { x: -10, y: 34, squash: 0.12, lean: 16, head: 10, ease: 'faster' }],
      [0.37, { x: 14, y: 6, squash: -0.14, lean: -20, head: -12, ease: 'slower' }],
      [0.5, { x: 4, y: 16, squash: 0.08, lean: 4 }],
      [0.66, { x: 0, y: 8, squash: 0 }],
    ]),
    0.37,
  ),

  /** Dives at the enemy and climbs away. */
  swoop: hitting(
    motion(
      0.8,
      [
        [0.22, { x: -22, y: 34, squash: 0.08, lean: 20, ease: 'faster' }],
        [0.37, { x: 48, y: -6, squash: -0.1, lean: -30, head: -14, ease: 'slower' }],
        [0.54, { x: 24, y: 30, squash: 0.06, lean: 14 }],
      ],
      slashing(0.37),
    ),
    0.37,
  ),

  /** Raises its staff until light gathers, and points it at the enemy. */
  cast: hitting(
    motion(
      0.8,
      [
        [
          0.3,
          {
            x: -6,
            y: 5,
            squash: -0.06,
            lean: 10,
            head: 8,
            arm: 98,
            weapon: 26,
            back: -70,
            tail: -16,
            ease: 'faster',
          },
        ],
        [
          0.4,
          {
            x: 12,
            y: 0,
            squash: 0.08,
            lean: -14,
            head: -6,
            arm: 40,
            weapon: -46,
            back: 30,
            tail: 20,
            ease: 'slower',
          },
        ],
        [0.56, { x: 10, squash: 0, lean: -8, arm: 36, weapon: -40 }],
      ],
      conjuring(0.06, 0.4),
    ),
    0.4,
  ),

  /** Calls for help with both arms, light around it. */
  bless: hitting(
    motion(
      0.8,
      [
        [0.16, { squash: 0.1, lean: -6, head: -8, arm: -20, weapon: -10, back: 20, ease: 'slower' }],
        [
          0.4,
          { y: 16, squash: -0.08, lean: 6, head: 12, arm: 112, weapon: 26, back: -112, tail: -24, feet: -20 },
        ],
        [0.56, { y: 14, squash: -0.04, arm: 104, weapon: 26, back: -104 }],
        [0.7, { y: 0, squash: 0.08 }],
      ],
      shining(0.8, [0.1, 0.3, 0], [0.42, 0.75, 0.9], [0.78, 1, 0]),
      looking('shut', 0.2, 0.62, 0.8),
    ),
    0.42,
  ),

  /** Hammers with both fists. */
  pound: hitting(
    motion(
      0.8,
      [
        [
          0.24,
          {
            x: -8,
            y: 14,
            squash: -0.12,
            lean: 20,
            head: 10,
            arm: 130,
            weapon: 60,
            back: 170,
            tail: -20,
            ease: 'faster',
          },
        ],
        [
          0.37,
          {
            x: 32,
            y: 0,
            squash: 0.18,
            lean: -28,
            head: -10,
            arm: 30,
            weapon: -60,
            back: 80,
            tail: 26,
            ease: 'slower',
          },
        ],
        [0.54, { x: 28, squash: 0.04, lean: -16 }],
      ],
      dust(0.37, 62),
    ),
    0.37,
  ),
} satisfies Record<string, Clip>;
