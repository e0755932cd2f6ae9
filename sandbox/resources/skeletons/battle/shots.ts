/*
 * Builds the figures of shots and their effects from one table, which holds for each bone id a set
 * of named drawings and the scenes that move them. Small makers produce the usual scenes, such as
 * a flight, a burst or sparks, and the table fills them with sizes and options. A scene refers to
 * its drawings by name, so an entry must supply every name its scenes use. Two exported functions
 * read the table: one passes on all the scenes, the other picks a single flight for each id and
 * leaves out ids without one.
 */
import { type ToneName, tones } from '../../pictures/look';
import { motifCutOut } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Scene, type Sprite, several, sprite, streaming } from '../sprites';
import { bit, bolt, cut, flake, flash, glow, orb, ring, streak } from './drawings';
import { fruit, lash, note, quill, snowball, voice, web } from './missiles';

/** What monsters shoot, and what comes of it: "Spine/" + bone id + "_fly". */
export function spineFigures(): Map<string, Figure> {
  // Each id gives one figure with all its scenes, whose names in the table are the names of the
  // animations.
  return new Map(
    Object.entries(shots).map(([bone, { drawings, scenes }]) => [
      `Spine/${bone}_fly/${bone}_fly`,
      effectFigure(drawings, scenes),
    ]),
  );
}

/** What flies in the older battle, on its way again and again: "monster/" + bone id + "attack". */
export function dragonBonesFigures(): Map<string, Figure> {
  // Returning a list of one pair or of none lets entries drop out: 1001, 1007, 1014 and 80027 have
  // no scene that shows a "shot" or "small" drawing, so they get no figure here.
  return new Map(
    Object.entries(shots).flatMap(([bone, { drawings, scenes }]): [string, Figure][] => {
      // Takes the first match in the order of the table, so the order of scenes matters. For 1013
      // the eruption is passed over and animation2, at size 1.1, wins over animation3 at 1.8.
      const fly = Object.values(scenes).find(({ sprites }) => sprites.some(isShot));
      return fly ? [[`monster/${bone}attack/${bone}attack`, effectFigure(drawings, { fly })]] : [];
    }),
  );
}

/**
 * These two drawing names decide what counts as a flight for the older battle. Renaming one in the
 * table would silently drop its figure there; "large" is not listed, so 10020 yields its small
 * fruit.
 */
function isShot({ drawing }: Sprite): boolean {
  return drawing === 'shot' || drawing === 'small';
}

/**
 * What an entry of the table holds: the pictures by name, and the scenes whose sprites ask for
 * those names.
 */
interface Shots {
  drawings: Record<string, Drawing>;
  scenes: Record<string, Scene>;
}

/**
 * Sets the pivot in the middle of the picture, so that it spins in place instead of swinging round
 * a corner.
 */
function centred(motif: string, size: number, dark?: string, turn?: number): Drawing {
  return motifCutOut(motif, size, { pivot: [0.5, 0.5], dark, turn });
}

/** Something on its way to the right, again and again; what spins makes one turn in a round. */
function flying(drawing: string, { size = 1.2, spins = false, tail = 'tail', trail = '' } = {}): Scene {
  // The drawing itself stays at its bone, and only tail and trail suggest speed by lying or
  // streaming to the left. An empty name leaves tail or trail out; since the tail is on by
  // default, an entry without a "tail" drawing must pass an empty one.
  const length = spins ? 0.4 : 0.3;
  // A full turn ends on the same picture as it began, so the round repeats without a jump. Without
  // spin, the drawing stretches a little halfway and returns.
  const turn = spins ? -360 : 0;
  // The trail's moments go from 0 to 1 as parts of a round, unlike the others, which are in
  // seconds. At the usual size of 1.2 a bit streams from -19.2 to -76.8, and the three end 18
  // below, level and 18 above.
  return {
    length,
    sprites: [
      ...(tail
        ? [
            sprite(
              tail,
              [0, { x: -4 * size, size: [size, size] }],
              [length / 2, { size: [1.15 * size, 0.88 * size] }],
              [length, { size: [size, size] }],
            ),
          ]
        : []),
      ...(trail
        ? several(3, (share, index) =>
            streaming(
              trail,
              length,
              share,
              [0, { x: -16 * size, y: 0, size, alpha: 1 }],
              [1, { x: -64 * size, y: 15 * (index - 1), size: 0.3 * size, turn: 160, alpha: 0 }],
            ),
          )
        : []),
      sprite(
        drawing,
        [0, { size, turn: 0 }],
        [length / 2, { size: spins ? size : [1.08 * size, 0.94 * size], turn: turn / 2 }],
        [length, { size, turn }],
      ),
    ],
  };
}

/** Bursts at a spot, with bits that fly all around, and more to see if wanted. The event tells when it strikes. */
function bursting({ size = 1, y = 0, strikes = false, more = [] as Sprite[] } = {}): Scene {
  // Needs the drawings "wave", "flare" and "bit". Extra sprites must end within these 0.6 seconds,
  // and the event, sent only if asked for, comes at 0.1, just before the flare is largest at 0.12.
  const length = 0.6;
  return {
    length,
    sprites: [
      sprite('wave', [0.05, { y, size: 0.3 * size, ease: 'slower' }], [0.45, { size: 1.5 * size, alpha: 0 }]),
      sprite(
        'flare',
        [0, { y, size: 0.2 * size, ease: 'slower' }],
        [0.12, { size: 1.2 * size }],
        [0.26, { size: 1.05 * size, turn: 8 }],
        [0.42, { size: 0.8 * size, alpha: 0 }],
      ),
      ...several(8, (share, index) => {
        const angle = 2 * Math.PI * share + 0.3;
        // Even bits fly 84 and odd ones 62, so the burst has a ragged edge. The distance grows
        // with the size, but the drop of 26 at the end does not.
        const way = (index % 2 ? 62 : 84) * size;
        return sprite(
          'bit',
          [0.04, { x: 12 * Math.cos(angle), y, size: 0.8 * size, ease: 'slower' }],
          [0.36, { x: way * Math.cos(angle), y: y + way * Math.sin(angle), turn: 130 }],
          [length, { y: y + way * Math.sin(angle) - 26, size: 0.3 * size, alpha: 0 }],
        );
      }),
      ...more,
    ],
    ...(strikes && { events: { hit: [0.1] } }),
  };
}

/** A shot and its tail, and the burst of a larger one. */
function magic(tone: ToneName, bits: Drawing): Record<string, Drawing> {
  // Uses the very names that flights and bursts ask for, so one spread into an entry serves both;
  // further drawings are added beside it.
  return {
    wave: ring(tone),
    tail: streak(tone, 84, 26),
    bit: bits,
    shot: orb(tone, 38),
    flare: flash(tone),
  };
}

/** How long the picture of a beam is: battles stretch it between two monsters. */
const reach = 430;

/** Lightning from its bone to the right. */
function beam(tone: ToneName): Drawing {
  const whole = bolt(tone, reach, 46);
  // Moves the pivot to the left end at half of the height of 46, so that stretching lengthens the
  // beam to the right only and flipping keeps it on its line.
  return { ...whole, pivot: [0, 23] };
}

const beaming: Scene = {
  length: 0.24,
  sprites: [
    sprite(
      'beam',
      [0, { size: [1, 1], ease: 'hold' }],
      [0.08, { size: [1, -0.8], ease: 'hold' }],
      [0.16, { size: [1, 0.6], ease: 'hold' }],
      [0.24, {}],
    ),
  ],
};

/** Sparks that jump round a point: repeats. */
function sparking(size = 1): Scene {
  // The four jags start 0.08 apart and live for 0.08 each, so one follows another; the last is
  // gone at 0.32, which leaves a short pause before the round repeats.
  const length = 0.4;
  return {
    length,
    sprites: [
      sprite(
        'flare',
        [0, { size: 0.3 * size }],
        [0.2, { size: 0.44 * size, turn: 30 }],
        [length, { size: 0.3 * size, turn: 40 }],
      ),
      ...several(4, (share) => {
        // In degrees, as poses take it, and turned into radians for sine and cosine. The jags sit
        // at 20, 110, 200 and 290 degrees, each turned the way it flies.
        const turn = 360 * share + 20;
        const [x, y] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
        return sprite(
          'jag',
          [length * share * 0.8, { x: 12 * x * size, y: 12 * y * size, turn, size: 0.4 * size }],
          [length * share * 0.8 + 0.08, { x: 28 * x * size, y: 28 * y * size, size: 0.7 * size, alpha: 0 }],
        );
      }),
    ],
  };
}

/** A ball of lightning that hangs in the air: repeats. */
const crackling: Scene = {
  length: 0.6,
  sprites: [
    sprite('glow', [0, { size: 0.9 }], [0.3, { size: 1.1 }], [0.6, { size: 0.9 }]),
    sprite('ball', [0, { size: 1 }], [0.3, { size: 1.08 }], [0.6, { size: 1 }]),
    ...several(6, (share, index) => {
      // Multiplying by 5 modulo 6 steps backwards round the circle: 15, 315, 255, 195, 135 and 75
      // degrees.
      const turn = 360 * ((index * 5) % 6) * (1 / 6) + 15;
      const [x, y] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
      // Half a second shared among six jags: the last starts near 0.42 and fades by 0.57, inside
      // the round of 0.6.
      const start = 0.5 * share;
      return sprite(
        'jag',
        [start, { x: 36 * x, y: 36 * y, turn, size: 0.8 }],
        [start + 0.06, { size: 1.1 }],
        [start + 0.15, { x: 56 * x, y: 56 * y, alpha: 0 }],
      );
    }),
  ],
};

/** Fire that shoots out of the ground, from left to right. */
const eruption: Scene = {
  length: 0.9,
  sprites: [
    sprite('wave', [0.02, { size: [0.5, 0.2], ease: 'slower' }], [0.5, { size: [2.2, 0.7], alpha: 0 }]),
    ...several(9, (share, index) => {
      // The 0.44 is close to four ninths, the share of the middle one of nine, so the row reaches
      // about equally far to both sides, roughly from -84 to 85.
      const x = 190 * (share - 0.44);
      // Nine different starts in scattered order, 0, 0.2, 0.4, 0.15 and so on; the latest, at 0.4,
      // has burnt out by 0.85.
      const start = 0.05 * ((index * 4) % 9);
      // Flames are tallest in the middle and lower towards the ends: about 1.89 for the fifth and
      // 0.93 for the first. Both their rise and their stretch use it.
      const height = 1.9 - 2.2 * Math.abs(share - 0.44);
      return sprite(
        'bit',
        [start, { x, y: 4, size: [0.9, 0.3], ease: 'slower' }],
        [start + 0.14, { y: 30 * height, size: [1.3, 1.7 * height] }],
        [start + 0.45, { y: 62 * height, size: [0.6, 0.9], alpha: 0 }],
      );
    }),
  ],
  events: { hit: [0.16] },
};

/** Fog over the whole lane, from its middle to both ends. */
function fog(): Sprite[] {
  // Goes with a scene of 2 seconds that has a "fog" drawing. Each cloud is back in its first pose
  // at 2, so the scene can repeat, and neighbours drift 30 in opposite directions so that the bank
  // doesn't shift as a whole.
  return several(7, (share, index) => {
    const x = -480 + 1120 * share;
    return sprite(
      'fog',
      [0, { x, y: 20, size: [1.7, 0.8], alpha: 0.75, ease: 'smooth' }],
      [1, { x: x + (index % 2 ? 30 : -30), y: 30, size: [1.9, 0.95], ease: 'smooth' }],
      [2, { x, y: 20, size: [1.7, 0.8] }],
    );
  });
}

/**
 * This table is built while the module loads, so the constants it uses, such as the ready-made
 * scenes and the length of a beam, have to be declared above it. Functions may stand below, as the
 * one that delays sprites does. To add a shot, give its id, the drawings and the scenes; both
 * exported functions then pick it up.
 */
const shots: Record<number, Shots> = {
  /** Where the bear's last blow lands. */
  1001: {
    drawings: { wave: ring('orange'), bit: centred('rock', 26), flare: flash('orange', 140) },
    scenes: { animation: bursting() },
  },
  1002: {
    drawings: { tail: streak('steel', 64, 14), shot: centred('rock', 24) },
    scenes: { animation: flying('shot', { spins: true }) },
  },
  1003: {
    drawings: { tail: streak('purple', 60, 24), bit: bit('drop', 'purple', 20), shot: orb('purple', 34) },
    scenes: { attack: flying('shot', { trail: 'bit' }) },
  },
  1007: {
    drawings: {
      wave: ring('gold'),
      gash: cut('gold'),
      boomerang: motifCutOut('boomerang', 110, { pivot: [0.5, 0.5] }),
    },
    scenes: {
      attack: {
        length: 0.3,
        sprites: [
          sprite('wave', [0, { size: 0.3, ease: 'slower' }], [0.3, { size: 0.9, alpha: 0 }]),
          sprite(
            'gash',
            [0, { turn: -40, size: 0.4, ease: 'slower' }],
            [0.12, { turn: 10, size: 0.9 }],
            [0.3, { turn: 30, alpha: 0 }],
          ),
        ],
      },
      skill: {
        length: 0.3,
        sprites: [
          sprite('wave', [0, { size: 1 }], [0.15, { size: 1.1, alpha: 0.5 }], [0.3, { size: 1, alpha: 1 }]),
          sprite('boomerang', [0, { turn: 0 }], [0.15, { turn: -180 }], [0.3, { turn: -360 }]),
        ],
      },
    },
  },
  1008: {
    drawings: {
      tail: streak('purple', 80, 20),
      bit: bit('spark', 'purple', 20),
      shot: bit('spark', 'gold', 48),
    },
    scenes: { attack: flying('shot', { spins: true, trail: 'bit' }) },
  },
  1010: {
    drawings: {
      tail: streak('green', 60, 24),
      bit: bit('drop', 'green', 18),
      shot: centred('brown-mushroom', 32),
    },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
  1011: {
    drawings: { tail: streak('blue', 70, 12), shot: centred('feather', 46, '#3b2219', 45) },
    scenes: { animation: flying('shot') },
  },
  1012: {
    drawings: { tail: streak('gold', 60, 12), bit: bit('leaf', 'green', 18), shot: bit('leaf', 'gold', 40) },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
  1013: {
    drawings: { ...magic('orange', bit('flame', 'orange', 38)) },
    scenes: {
      animation1: eruption,
      animation2: flying('shot', { trail: 'bit', size: 1.1 }),
      animation3: flying('shot', { trail: 'bit', size: 1.8 }),
    },
  },
  1014: {
    drawings: {
      wave: ring('orange'),
      bomb: centred('bomb', 46),
      bit: bit('flame', 'orange', 28),
      flare: flash('orange', 150),
    },
    scenes: {
      animation: {
        length: 0.9,
        sprites: [
          sprite(
            'bomb',
            [0, { y: 60, size: 0.8, turn: 0 }],
            [0.12, { y: 16, turn: -60 }],
            [0.3, { size: 1.2, turn: -80 }],
          ),
          ...later(bursting({ size: 1.2, y: 30 }).sprites, 0.3),
        ],
        events: { hit: [0.38] },
      },
      animation2: bursting({ size: 0.8 }),
    },
  },
  1015: {
    drawings: { shot: lash() },
    scenes: { attack: flying('shot', { tail: '' }) },
  },
  10006: {
    drawings: { tail: streak('steel', 90, 10), shot: quill() },
    scenes: { animation: flying('shot') },
  },
  10009: {
    drawings: { tail: streak('blue', 70, 18), bit: bit('spark', 'gold', 18), shot: centred('pill', 34) },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
  10016: {
    drawings: { ...magic('blue', bolt('gold', 50, 24)), jag: bolt('gold', 50, 26), beam: beam('gold') },
    scenes: {
      animation1: flying('shot', { trail: 'bit' }),
      animation2: sparking(1.7),
      animation3: beaming,
      animation4: flying('shot', { trail: 'bit', size: 1.9 }),
    },
  },
  10020: {
    drawings: { small: fruit('green'), large: fruit('red') },
    scenes: {
      animation1: flying('small', { spins: true, tail: '' }),
      animation2: flying('large', { spins: true, tail: '', size: 1.35 }),
    },
  },
  10027: {
    drawings: {
      tail: streak('orange', 84, 22),
      bit: bit('flame', 'orange', 26),
      shot: centred('feather', 44, '#8f1433', 45),
    },
    scenes: { animation: flying('shot', { trail: 'bit' }) },
  },
  10033: {
    drawings: {
      ...magic('purple', bit('flame', 'purple', 26)),
      ghost: centred('ghost', 84, tones.purple.line),
    },
    scenes: {
      animation1: flying('shot', { trail: 'bit' }),
      animation2: flying('ghost', { spins: true, tail: '', trail: 'bit' }),
      animation3: bursting({ size: 1.2 }),
    },
  },
  10035: {
    drawings: { ...magic('purple', bit('drop', 'purple', 24)), hush: centred('zipper-mouth-face', 42) },
    scenes: {
      animation1: flying('shot', { trail: 'bit' }),
      animation2: flying('shot', { trail: 'bit', size: 1.7 }),
      animation3: bursting({
        strikes: true,
        more: [
          sprite(
            'hush',
            [0.04, { size: 0.3, ease: 'slower' }],
            [0.16, { size: 1.2 }],
            [0.4, { size: 1 }],
            [0.6, { y: 24, alpha: 0 }],
          ),
        ],
      }),
    },
  },
  10041: {
    drawings: { shot: voice('gold') },
    scenes: { animation: flying('shot', { tail: '' }) },
  },
  10051: {
    drawings: { tail: streak('blue', 66, 22), bit: flake(20), shot: snowball() },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
  80013: {
    drawings: {
      tail: streak('blue', 70, 16),
      bit: flake(20),
      shot: note(),
    },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
  80016: {
    drawings: {
      glow: glow('blue', 170),
      ...magic('blue', bolt('gold', 50, 24)),
      ball: orb('blue', 96),
      jag: bolt('gold', 56, 28),
      beam: beam('gold'),
    },
    scenes: {
      animation1: flying('shot', { trail: 'bit' }),
      animation2: crackling,
      animation3: sparking(1.7),
      animation4: beaming,
      animation5: {
        length: 0.5,
        sprites: [
          sprite('wave', [0, { size: 1.6, alpha: 0, ease: 'faster' }], [0.3, { size: 0.4, alpha: 1 }]),
          sprite('ball', [0.1, { size: 0.1, ease: 'slower' }], [0.36, { size: 1.25 }], [0.5, { size: 1 }]),
        ],
      },
      animation6: bursting({
        size: 1.5,
        more: [sprite('ball', [0, { size: 1 }], [0.08, { size: 1.3 }], [0.18, { size: 0.2, alpha: 0 }])],
      }),
    },
  },
  80025: {
    drawings: {
      ...magic('gold', bolt('gold', 44, 22)),
      glow: glow('gold', 130),
      roller: centred('hamster', 62, '#8c5420'),
      jag: bolt('gold', 56, 28),
    },
    scenes: {
      animation1: flying('shot', { trail: 'bit', size: 1.1 }),
      animation2: {
        length: 0.4,
        sprites: [
          sprite('glow', [0, { size: 0.9 }], [0.2, { size: 1.15 }], [0.4, { size: 0.9 }]),
          sprite('roller', [0, { turn: 0 }], [0.4, { turn: -360 }]),
          ...several(5, (share) => {
            // Five places, 72 degrees apart, on a circle of 34. The jags are turned 70 degrees
            // further than their place, so they lie almost along the rim instead of pointing
            // outwards.
            const turn = 360 * share;
            const [x, y] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
            return sprite(
              'jag',
              [0.3 * share, { x: 34 * x, y: 34 * y, turn: turn + 70, size: 0.8 }],
              [0.3 * share + 0.12, { x: 46 * x, y: 46 * y, alpha: 0 }],
            );
          }),
        ],
      },
    },
  },
  80027: {
    drawings: {
      fog: glow('green', 240),
      ...magic('green', bit('drop', 'green', 24)),
      skull: centred('skull', 46, tones.green.line),
      bone: centred('bone', 56),
    },
    scenes: {
      animation1: flying('bone', { spins: true, trail: 'bit', size: 0.7 }),
      animation2: {
        length: 2,
        sprites: [
          ...fog(),
          ...several(8, (share, index) => {
            // Puts the eight skulls at eight different places from -440 to 382.5, but not in the
            // order in which they rise: the second is at -87.5 and the third at 265.
            const x = -440 + 940 * ((index * 3) % 8) * 0.125;
            // The skull is invisible from 0.85 of its round on, so its return to the ground in the
            // rest of the round can't be seen.
            return streaming(
              'skull',
              2,
              share,
              [0, { x, y: 0, size: 0.3, alpha: 0 }],
              [0.25, { x: x + 12, y: 44, size: 0.9, alpha: 0.9 }],
              [0.6, { x: x - 10, y: 96 }],
              [0.85, { x, y: 132, size: 0.5, alpha: 0 }],
              [1, { y: 0 }],
            );
          }),
        ],
      },
      animation3: {
        length: 0.9,
        sprites: [
          ...several(5, (share, index) => {
            // Five flares in the order first, fourth, second, fifth, third, 0.06 apart; the last
            // fades at 0.74 of the 0.9 seconds.
            const [x, start] = [-400 + 1000 * share, 0.06 * ((index * 2) % 5)];
            return sprite(
              'flare',
              [start, { x, y: 46, size: 0.3, ease: 'slower' }],
              [start + 0.14, { size: 1.7 }],
              [start + 0.3, { size: 1.4, turn: 10 }],
              [start + 0.5, { size: 1, alpha: 0 }],
            );
          }),
          ...several(10, (share, index) => {
            // Ten skulls with ten different starts, 0 to 0.36, so the last has vanished at 0.81.
            const [x, start] = [-450 + 960 * share, 0.04 * ((index * 7) % 10)];
            return sprite(
              'skull',
              [start, { x, y: 20, size: 0.5, ease: 'slower' }],
              [start + 0.45, { y: 150, size: 1.2, alpha: 0 }],
            );
          }),
        ],
        events: { hit: [0.2] },
      },
    },
  },
  80030: {
    drawings: { tail: streak('green', 90, 14), shot: orb('green', 28), web: web() },
    scenes: {
      animation1: flying('shot'),
      animation2: flying('web', { spins: true, size: 0.7 }),
      animation3: {
        length: 0.8,
        sprites: [
          sprite(
            'web',
            [0, { size: 0.2, turn: -60, ease: 'slower' }],
            [0.14, { size: 1.15, turn: 0 }],
            [0.24, { size: 1 }],
            [0.6, { size: 1.02 }],
            [0.8, { size: 0.9, y: -20, alpha: 0 }],
          ),
        ],
        events: { hit: [0.12] },
      },
    },
  },
  80033: {
    drawings: {
      ...magic('orange', bit('flame', 'orange', 28)),
      pumpkin: centred('jack-o-lantern', 52, '#7d2f14'),
    },
    scenes: {
      animation1: flying('shot', { trail: 'bit' }),
      animation2: flying('pumpkin', { spins: true, trail: 'bit' }),
      animation3: bursting({ size: 1.2 }),
    },
  },
  80035: {
    drawings: {
      tail: streak('purple', 76, 20),
      bit: bit('spark', 'gold', 20),
      shot: centred('crescent-moon', 40, tones.purple.line),
    },
    scenes: { animation: flying('shot', { spins: true, trail: 'bit' }) },
  },
};

/** The same pictures some time later. */
function later(sprites: readonly Sprite[], seconds: number): Sprite[] {
  // Makes new sprites with every time moved by the same amount and the poses as they were; the
  // given ones stay unchanged. Only sprites pass through here, so the caller sets length and
  // events itself: the burst of 0.6 delayed by 0.3 needs the 0.9 that 1014 states, with its own
  // hit at 0.38.
  return sprites.map(({ drawing, moments }) =>
    sprite(drawing, ...moments.map(([time, pose]) => [time + seconds, pose] as const)),
  );
}
