/*
 * Builds one figure that holds both the altar and a seat, with four clips: the bare shrine, the
 * shrine with fires and sparks, the seat's fall and its return. Every part is hidden at rest, so a
 * clip has to name in its fades whatever it shows. The same names serve for bones, parts, tracks
 * and fades, which lets the helpers build tracks from the lists of sparks and puffs. Those lists
 * must stand above the clips, because the tracks are worked out while the module loads.
 */
import { pedestal, pedestalSize, ruin, ruinSize, shrine, shrineSize } from '../pictures/altar';
import { cutOut, effects, motifCutOut } from './cut-outs';
import { at, type Clip, type Figure, type NumberKey, type Track } from './rig';

/** The altar without and with an offering, and how its seats topple and are restored. */
export function dragonBonesFigures(): Map<string, Figure> {
  return new Map([['allBones/carTX/carTX', altar]]);
}

/** Where a seat's pedestal stands, whole and broken, as the screen places them. */
const [PEDESTAL, RUIN] = [-46, -101];

/** Where the fires burn. */
const fires = { fireLeft: -132, fireRight: 132 };

const sparks = ['spark0', 'spark1', 'spark2', 'spark3', 'spark4', 'spark5'];
const puffs = { puff0: -70, puff1: 0, puff2: 70 };

const altar: Figure = {
  drawings: {
    shrine: cutOut(...shrineSize, [180, 176], shrine),
    fire: motifCutOut('fire', 62, { dark: '#8a2a0a', pivot: [0.5, 0.96] }),
    glow: effects.aura(),
    pedestal: cutOut(...pedestalSize, [pedestalSize[0] / 2, pedestalSize[1] / 2], pedestal),
    ruin: cutOut(...ruinSize, [ruinSize[0] / 2, ruinSize[1] / 2], ruin),
    puff: effects.puff(),
    spark: effects.star(),
  },
  // Being a function, this reads the clips only when it is called. A plain object here would reach
  // for them before they are set, since they are defined further down.
  rig: () => ({
    box: [-180, -14, 360, 190],
    bones: [
      { name: 'root' },
      { name: 'shrine', parent: 'root' },
      { name: 'glow', parent: 'root', y: 150 },
      ...Object.entries(fires).map(([name, x]) => ({ name, parent: 'root', x, y: 102 })),
      { name: 'pedestal', parent: 'root', y: PEDESTAL },
      { name: 'ruin', parent: 'root', y: RUIN },
      ...Object.entries(puffs).map(([name, x]) => ({ name, parent: 'root', x, y: RUIN - 20 })),
      ...sparks.map((name) => ({ name, parent: 'root' })),
    ],
    parts: [
      { name: 'glow', bone: 'glow', drawing: 'glow', hidden: true },
      { name: 'shrine', bone: 'shrine', drawing: 'shrine', hidden: true },
      ...Object.keys(fires).map((name) => ({ name, bone: name, drawing: 'fire', hidden: true as const })),
      { name: 'ruin', bone: 'ruin', drawing: 'ruin', hidden: true },
      { name: 'pedestal', bone: 'pedestal', drawing: 'pedestal', hidden: true },
      ...Object.keys(puffs).map((name) => ({ name, bone: name, drawing: 'puff', hidden: true as const })),
      ...sparks.map((name) => ({ name, bone: name, drawing: 'spark', hidden: true as const })),
    ],
    clips: { cheweian: dark, cheweiliang: lit, daota: topple, huifu: rise },
  }),
};

/**
 * Keeps a part fully visible from the first moment to the last. The length has to be that of the
 * clip.
 */
function steady(length: number): NumberKey[] {
  return [at(0, 1), at(length, 1)];
}

const dark: Clip = { length: 2, fades: { shrine: steady(2) } };

/** Flames lick up, one after the other. */
function flicker(shift: number): Track {
  // From the first key to the last the wave runs 8 * 0.75 = 6 times pi, three full turns, so the
  // flame ends at the height it began with and can repeat without a jump.
  const times = [0, 0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2];
  return {
    size: times.map((time, index) => {
      // Width and height always add up to 2, so a flame gets thinner as it grows. With shift 0,
      // index 1 gives a height of about 1.064 and a width of 0.936.
      const high = 1 + 0.09 * Math.sin((index + shift) * Math.PI * 0.75);
      return at(time, 2 - high, time === 2 ? 1 + 0.09 * Math.sin(shift * Math.PI * 0.75) : high);
    }),
    turn: [at(0.5, 4), at(1, -3), at(1.5, 3)],
  };
}

/** Little lights rise from the altar. */
function rising(index: number): { track: Track; fade: NumberKey[] } {
  const x = -100 + 40 * index;
  // Spreads the starts unevenly: 0, 0.37, 0.74, 0.11, 0.48 and 0.85. All are below 1, so a rise of
  // one second ends within the clip of two.
  const start = (index * 0.37) % 1;
  return {
    track: {
      move: [
        at(0, x, 70),
        at(start, x, 70, 'even'),
        at(start + 1, x + (index % 2 ? 16 : -16), 210),
        at(2, x, 210),
      ],
      size: [at(0, 0.7, 0.7), at(2, 0.7, 0.7)],
    },
    fade: [at(0, 0), at(start, 0), at(start + 0.3, 1), at(start + 1, 0), at(2, 0)],
  };
}

/**
 * Worked out once, as the clip needs the tracks among its bones and the fades in another place.
 */
const lights = sparks.map((name, index) => ({ name, ...rising(index) }));

const lit: Clip = {
  length: 2,
  bones: {
    fireLeft: flicker(0),
    fireRight: flicker(2.6),
    glow: {
      size: [at(0, 1.5, 1.5), at(1, 1.65, 1.65), at(2, 1.5, 1.5)],
      turn: [at(0, 0, 'even'), at(2, 60)],
    },
    ...Object.fromEntries(lights.map(({ name, track }) => [name, track])),
  },
  fades: {
    shrine: steady(2),
    glow: [at(0, 0.75), at(1, 1), at(2, 0.75)],
    fireLeft: steady(2),
    fireRight: steady(2),
    ...Object.fromEntries(lights.map(({ name, fade }) => [name, fade])),
  },
};

/** Clouds of dust that roll away from the seat. */
function dust(start: number, end: number) {
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (const [name, x] of Object.entries(puffs)) {
    bones[name] = {
      move: [at(start, 0, 0, 'slower'), at(end, 0.6 * x, 14)],
      size: [at(start, 0.8, 0.7, 'slower'), at(end, 2.3, 1.9)],
    };
    // The puff is unseen until the start, full 0.06 later and gone at the end. The middle key must
    // come after the full one, so a cloud has to last longer than 0.12.
    fades[name] = [at(0, 0), at(start, 0), at(start + 0.06, 1), at((start + end) / 2, 0.9), at(end, 0)];
  }
  return { bones, fades };
}

/**
 * The dust starts while the pedestal drops, between 0.18 and 0.4, and so covers the change to the
 * ruin.
 */
const collapse = dust(0.22, 1.15);

/**
 * The pedestal shakes, then falls and is pressed flat. The ruin comes in from 0.3 to 0.38 and the
 * pedestal goes from 0.34 to 0.42, so the seat is never empty in between.
 */
const topple: Clip = {
  length: 1.2,
  bones: {
    ...collapse.bones,
    pedestal: {
      move: [at(0.06, -5, 0), at(0.12, 5, 0), at(0.18, -4, 0, 'faster'), at(0.4, 0, -66), at(1.2, 0, -66)],
      size: [at(0.16, 1, 1, 'faster'), at(0.4, 1.12, 0.25), at(1.2, 1.12, 0.25)],
    },
  },
  fades: {
    ...collapse.fades,
    pedestal: [at(0, 1), at(0.34, 1), at(0.42, 0), at(1.2, 0)],
    ruin: [at(0, 0), at(0.3, 0), at(0.38, 1), at(1.2, 1)],
  },
};

const work = dust(0, 0.7);

/** It stands again, and shines. */
const rise: Clip = {
  length: 1.3,
  bones: {
    ...work.bones,
    pedestal: {
      move: [at(0, 0, -66, 'slower'), at(0.35, 0, 0), at(1.3, 0, 0)],
      size: [at(0, 1.1, 0.2, 'slower'), at(0.35, 0.94, 1.1), at(0.5, 1.04, 0.96), at(0.62, 1, 1)],
    },
    ...Object.fromEntries(
      sparks.map((name, index): [string, Track] => {
        // The half step keeps the sparks off the level: six of them fly out at 15, 45, 75, 105,
        // 135 and 165 degrees, all upwards. The first ends near 106, 23.
        const angle = (Math.PI * (index + 0.5)) / sparks.length;
        const [x, y] = [110 * Math.cos(angle), 90 * Math.sin(angle)];
        return [name, { move: [at(0.35, 0, 0, 'slower'), at(1.2, x, y)], turn: [at(1.2, 160)] }];
      }),
    ),
  },
  fades: {
    ...work.fades,
    ruin: [at(0, 1), at(0.2, 0), at(1.3, 0)],
    pedestal: steady(1.3),
    ...Object.fromEntries(
      sparks.map((name) => [name, [at(0, 0), at(0.35, 0), at(0.42, 1), at(0.8, 1), at(1.2, 0)]]),
    ),
  },
};
