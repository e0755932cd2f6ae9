import { at, type Clip, type NumberKey, type Track } from './rig';

/** A round of `steps` even steps on an ellipse, begun `from` of the way round. */
function orbit(length: number, width: number, height: number, from: number): Track {
  const steps = 12;
  const keys = Array.from({ length: steps + 1 }, (_, step) => {
    const angle = 2 * Math.PI * (from + step / steps);
    return [(length * step) / steps, width * Math.cos(angle), height * Math.sin(angle), 'even'] as const;
  });
  return { move: keys };
}

/** Swings between two values and back, without a stop. */
function sway(length: number, one: number, other: number): NumberKey[] {
  return [at(0, one), at(length / 2, other), at(length, one)];
}

const walkLength = 0.56;

/** One foot's round of a walk: on the ground from front to back, through the air to the front. */
function stride(first: 'ground' | 'air'): Track {
  const half = walkLength / 2;
  const ground = (start: number) => [at(start, 13, 0, 'even'), at(start + half, -13, 0)];
  const air = (start: number) => at(start + half / 2, 2, 12);
  const tilt = (start: number) => [
    at(start, 0),
    at(start + half * 0.3, -28),
    at(start + half * 0.8, 18),
    at(start + half, 0),
  ];
  return first === 'ground'
    ? { move: [...ground(0), air(half), at(walkLength, 13, 0)], turn: tilt(half) }
    : { move: [at(0, -13, 0), air(0), ...ground(half)], turn: tilt(0) };
}

/** The shadow follows over the ground and shrinks under a jump. */
function withShadow(clip: Clip): Clip {
  const moves = clip.bones?.mover?.move;
  if (!moves) return clip;
  const shadow: Track = {
    move: moves.map(([time, x, , ease]) => [time, x, 0, ease]),
    size: moves.map(([time, , y, ease]) => [time, 1 - y / 200, 1 - y / 200, ease]),
  };
  return { ...clip, bones: { ...clip.bones, shadow } };
}

/** The clips that battles and screens play. A blow falls at the times given as `hits`. */
const monsterClips: Record<string, Clip> = {
  wait: {
    length: 1.4,
    bones: {
      torso: { size: [at(0.7, 1.035, 0.955)] },
      head: { move: [at(0.75, 0, -2)], turn: sway(1.4, -2, 2) },
      armFront: { turn: sway(1.4, 4, -5) },
      armBack: { turn: sway(1.4, -5, 5) },
      tail: { turn: sway(1.4, -8, 9) },
    },
  },
  walk: {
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
  },
  /** Draws back, lunges and strikes downwards. */
  attack: {
    length: 0.8,
    events: { hit: [0.38] },
    bones: {
      mover: {
        move: [at(0.22, -16, 0, 'faster'), at(0.36, 34, 0, 'slower'), at(0.52, 30, 0)],
        size: [
          at(0.22, 1.1, 0.86, 'faster'),
          at(0.32, 0.93, 1.1, 'slower'),
          at(0.42, 1.14, 0.84),
          at(0.56, 1, 1),
        ],
      },
      torso: { turn: [at(0.22, 12, 'faster'), at(0.37, -20, 'slower'), at(0.54, -14)] },
      head: { turn: [at(0.22, -8), at(0.4, 12), at(0.56, 4)] },
      armFront: { turn: [at(0.22, 110, 'faster'), at(0.38, 22, 'slower'), at(0.54, 4)] },
      hand: { turn: [at(0.22, -70, 'faster'), at(0.38, -92, 'slower'), at(0.56, -62)] },
      armBack: { turn: [at(0.22, -40), at(0.38, 50)] },
      tail: { turn: [at(0.22, -15), at(0.4, 30), at(0.6, -6)] },
      footFront: { move: [at(0.22, 4, 0), at(0.3, 10, 8), at(0.37, 14, 0), at(0.55, 12, 0)] },
      footBack: { move: [at(0.37, -14, 0)], turn: [at(0.37, -18)] },
      slash: {
        turn: [at(0.3, 40, 'slower'), at(0.5, -20)],
        size: [at(0.3, 0.6, 0.6, 'slower'), at(0.46, 1.05, 1.05)],
      },
    },
    fades: { slash: [at(0.3, 0), at(0.35, 1), at(0.42, 1), at(0.54, 0)] },
  },
  /** A second blow, upwards. */
  attack1: {
    length: 0.7,
    events: { hit: [0.3] },
    bones: {
      mover: {
        move: [at(0.16, -8, 0, 'faster'), at(0.3, 26, 14, 'slower'), at(0.46, 24, 0)],
        size: [at(0.16, 1.14, 0.82, 'faster'), at(0.28, 0.9, 1.14), at(0.46, 1.1, 0.88), at(0.58, 1, 1)],
      },
      torso: { turn: [at(0.16, -16, 'faster'), at(0.3, 14, 'slower'), at(0.46, 4)] },
      armFront: { turn: [at(0.16, -60, 'faster'), at(0.3, 100, 'slower'), at(0.48, 85)] },
      hand: { turn: [at(0.16, -32, 'faster'), at(0.3, -72), at(0.5, -60)] },
      armBack: { turn: [at(0.3, -50)] },
      tail: { turn: [at(0.16, 20), at(0.34, -25)] },
      slash: {
        move: [at(0, 0, 14, 'hold')],
        turn: [at(0, -30, 'hold'), at(0.22, -30, 'slower'), at(0.44, 40)],
        size: [at(0, 1, -1, 'hold'), at(0.7, 1, -1)],
      },
    },
    fades: { slash: [at(0.22, 0), at(0.27, 1), at(0.34, 1), at(0.46, 0)] },
  },
  /** Butts with the whole body. */
  attack2: {
    length: 0.8,
    events: { hit: [0.36] },
    bones: {
      mover: {
        move: [at(0.2, -18, 0, 'faster'), at(0.36, 42, 6, 'slower'), at(0.5, 20, 12), at(0.62, 10, 0)],
        size: [at(0.2, 0.88, 1.08, 'faster'), at(0.32, 1.18, 0.9), at(0.4, 0.84, 1.1), at(0.54, 1, 1)],
      },
      torso: { turn: [at(0.2, 14, 'faster'), at(0.36, -34, 'slower'), at(0.52, -8)] },
      head: { turn: [at(0.36, -16)] },
      armFront: { turn: [at(0.2, 30), at(0.36, -70)] },
      armBack: { turn: [at(0.2, -20), at(0.36, -60)] },
      tail: { turn: [at(0.36, 30)] },
    },
  },
  /** Gathers strength and lets it out upwards. */
  skill1: {
    length: 1.1,
    events: { hit: [0.62] },
    bones: {
      mover: {
        move: [at(0.4, 0, 0, 'faster'), at(0.6, 0, 26, 'slower'), at(0.82, 0, 24, 'faster'), at(0.96, 0, 0)],
        size: [
          at(0.4, 1.16, 0.8, 'faster'),
          at(0.56, 0.9, 1.14),
          at(0.7, 1, 1),
          at(0.9, 1, 1),
          at(0.98, 1.12, 0.88),
        ],
      },
      torso: { turn: [at(0.4, -8), at(0.6, 8), at(0.85, 5)] },
      head: { turn: [at(0.4, -8), at(0.6, 12), at(0.85, 8)] },
      armFront: { turn: [at(0.4, -40, 'faster'), at(0.6, 112, 'beyond'), at(0.85, 108)] },
      hand: { turn: [at(0.4, -20, 'faster'), at(0.6, -94), at(0.85, -90)] },
      armBack: { turn: [at(0.4, 30, 'faster'), at(0.6, -112, 'beyond'), at(0.85, -108)] },
      tail: { turn: [at(0.4, 20), at(0.62, -30)] },
      footFront: { turn: [at(0.7, -24)] },
      footBack: { turn: [at(0.7, -30)] },
      aura: {
        turn: [at(0, 0, 'even'), at(1.1, 60)],
        size: [
          at(0, 1.1, 1.1),
          at(0.4, 0.5, 0.5, 'faster'),
          at(0.62, 1.25, 1.25, 'slower'),
          at(1.1, 1.35, 1.35),
        ],
      },
    },
    fades: { aura: [at(0, 0), at(0.4, 0.75), at(0.62, 1), at(0.8, 0.8), at(1.05, 0)] },
  },
  /** Whirls round: serves as one strike and, repeated, as a long spell. */
  skill2: {
    length: 0.72,
    events: { hit: [0.36] },
    bones: {
      mover: { move: [at(0.18, 6, 10), at(0.36, 10, 12), at(0.54, 6, 10)] },
      middle: { size: [at(0, 1, 1), at(0.18, -1, 1), at(0.36, 1, 1), at(0.54, -1, 1), at(0.72, 1, 1)] },
      armFront: { turn: [at(0.12, 70), at(0.6, 70)] },
      hand: { turn: [at(0.12, -60), at(0.6, -60)] },
      armBack: { turn: [at(0.12, -70), at(0.6, -70)] },
      aura: { size: [at(0, 0.8, 0.8), at(0.36, 0.95, 0.95), at(0.72, 0.8, 0.8)] },
    },
    fades: { aura: [at(0.12, 0.8), at(0.6, 0.8)] },
  },
  /** Leaps up and comes down with all its weight. */
  skill3: {
    length: 1,
    events: { hit: [0.54] },
    bones: {
      mover: {
        move: [at(0.16, 0, 0, 'slower'), at(0.38, 20, 62, 'faster'), at(0.53, 34, 0), at(0.75, 30, 0)],
        size: [
          at(0.16, 1.16, 0.8),
          at(0.28, 0.88, 1.14),
          at(0.48, 0.92, 1.1),
          at(0.56, 1.26, 0.7),
          at(0.72, 1, 1),
        ],
      },
      torso: { turn: [at(0.38, 18, 'faster'), at(0.53, -22), at(0.75, -10)] },
      armFront: { turn: [at(0.16, -30), at(0.38, 115, 'faster'), at(0.53, 20), at(0.75, 10)] },
      hand: { turn: [at(0.38, -72, 'faster'), at(0.53, -90), at(0.75, -70)] },
      armBack: { turn: [at(0.38, -140, 'faster'), at(0.53, 20)] },
      tail: { turn: [at(0.38, -30), at(0.56, 30)] },
      slash: {
        turn: [at(0.44, 50, 'slower'), at(0.64, -20)],
        size: [at(0.44, 0.7, 0.7), at(0.6, 1.2, 1.2)],
      },
      puff: {
        size: [at(0.52, 0.4, 0.3, 'slower'), at(0.85, 1.9, 1.1)],
        move: [at(0, 34, 0, 'hold'), at(1, 34, 0)],
      },
    },
    fades: {
      slash: [at(0.44, 0), at(0.5, 1), at(0.56, 1), at(0.68, 0)],
      puff: [at(0.52, 0), at(0.56, 0.95), at(0.66, 0.8), at(0.88, 0)],
    },
  },
  /** Falls into itself, to begin anew. */
  skill4: {
    length: 0.9,
    events: { hit: [0.45] },
    bones: {
      mover: {
        move: [at(0.3, 0, 10), at(0.9, 0, 20)],
        size: [at(0.25, 1.15, 0.8), at(0.9, 0.62, 0.62)],
      },
      middle: { turn: [at(0.3, 10), at(0.9, -30)] },
      armFront: { turn: [at(0.9, 60)] },
      hand: { turn: [at(0.9, -42)] },
      armBack: { turn: [at(0.9, -40)] },
      aura: {
        turn: [at(0, 0, 'even'), at(0.9, 60)],
        size: [at(0, 0.4, 0.4), at(0.9, 0.9, 0.9)],
      },
    },
    fades: { aura: [at(0.3, 0), at(0.9, 1)] },
  },
  /** Bursts out of its glow. */
  skill5: {
    length: 0.9,
    events: { hit: [0.4] },
    bones: {
      mover: {
        move: [at(0, 0, 20), at(0.25, 0, 16, 'faster'), at(0.42, 0, 34, 'slower'), at(0.68, 0, 0)],
        size: [
          at(0, 0.62, 0.62),
          at(0.25, 0.5, 0.5, 'faster'),
          at(0.42, 1.15, 1.15, 'slower'),
          at(0.6, 0.96, 1.04),
          at(0.7, 1.12, 0.88),
        ],
      },
      armFront: { turn: [at(0, 60), at(0.42, 115), at(0.64, 105)] },
      hand: { turn: [at(0, -42), at(0.42, -97), at(0.64, -87)] },
      armBack: { turn: [at(0, -40), at(0.42, -115), at(0.64, -105)] },
      aura: {
        turn: [at(0, 60, 'even'), at(0.9, 120)],
        size: [at(0, 0.9, 0.9), at(0.25, 0.6, 0.6, 'faster'), at(0.45, 1.4, 1.4), at(0.9, 1.5, 1.5)],
      },
    },
    fades: { aura: [at(0, 1), at(0.45, 1), at(0.8, 0)] },
  },
  /** Floats in its glow. */
  skill6: {
    length: 1.2,
    bones: {
      mover: {
        move: [at(0, 0, 20), at(0.6, 0, 28), at(1.2, 0, 20)],
        size: [at(0, 0.62, 0.62), at(0.6, 0.66, 0.66), at(1.2, 0.62, 0.62)],
      },
      middle: { turn: [at(0, -30), at(0.6, 30), at(1.2, -30)] },
      armFront: { turn: [at(0, 60), at(1.2, 60)] },
      hand: { turn: [at(0, -42), at(1.2, -42)] },
      armBack: { turn: [at(0, -40), at(1.2, -40)] },
      aura: {
        turn: [at(0, 60, 'even'), at(1.2, 90)],
        size: [at(0, 0.9, 0.9), at(0.6, 1.05, 1.05), at(1.2, 0.9, 0.9)],
      },
    },
    fades: { aura: [at(0, 1), at(1.2, 1)] },
  },
  underattack: {
    length: 0.36,
    tint: [
      [0, 'ffb3a8'],
      [0.12, 'ffc4bb'],
      [0.3, 'ffffff'],
    ],
    bones: {
      mover: {
        move: [at(0, 0, 0, 'slower'), at(0.09, -14, 3)],
        size: [at(0, 1, 1, 'slower'), at(0.08, 0.86, 1.08), at(0.2, 1.07, 0.93)],
      },
      torso: { turn: [at(0, 0, 'slower'), at(0.09, 16), at(0.24, -4)] },
      head: { turn: [at(0, 0, 'slower'), at(0.1, 14), at(0.24, -6)] },
      armFront: { turn: [at(0.1, 50)] },
      hand: { turn: [at(0.1, -30)] },
      armBack: { turn: [at(0.1, -50)] },
      tail: { turn: [at(0.1, 24)] },
    },
  },
  /** Tumbles over backwards, bounces once and is gone in a puff. */
  die: {
    length: 1.2,
    bones: {
      mover: {
        move: [
          at(0, 0, 0, 'slower'),
          at(0.22, -22, 34, 'faster'),
          at(0.46, -40, 0, 'slower'),
          at(0.58, -46, 10, 'faster'),
          at(0.7, -50, 0),
          at(1.2, -50, 0),
        ],
        size: [
          at(0.1, 0.9, 1.1),
          at(0.44, 1, 1),
          at(0.49, 1.14, 0.86),
          at(0.6, 1, 1),
          at(0.9, 1, 1, 'faster'),
          at(1.04, 0.5, 0.5),
          at(1.2, 0.5, 0.5),
        ],
      },
      middle: {
        turn: [at(0, 0, 'slower'), at(0.46, 88), at(0.58, 80), at(0.7, 90), at(1.2, 90)],
        move: [at(0.46, 0, -12), at(1.2, 0, -12)],
      },
      head: { turn: [at(0.2, 12), at(0.5, -10), at(0.7, 6), at(1.2, 6)] },
      armFront: { turn: [at(0.3, 110), at(0.7, 70), at(1.2, 70)] },
      hand: { turn: [at(0.3, -80), at(0.7, -60), at(1.2, -60)] },
      armBack: { turn: [at(0.3, -110), at(0.7, -60), at(1.2, -60)] },
      footFront: { turn: [at(0.4, 30), at(1.2, 30)] },
      footBack: { turn: [at(0.4, 20), at(1.2, 20)] },
      puff: {
        move: [at(0, -50, 6, 'hold'), at(1.2, -50, 6)],
        size: [at(0.88, 0.5, 0.5, 'slower'), at(1.2, 1.8, 1.8)],
      },
    },
    fade: [at(0.9, 1), at(1.02, 0), at(1.2, 0)],
    fades: { puff: [at(0.88, 0), at(0.96, 1), at(1.04, 0.9), at(1.2, 0)] },
  },
  /** Reels under a ring of stars. */
  dizz: {
    length: 1.2,
    bones: {
      torso: {
        turn: sway(1.2, -7, 7),
        size: [at(0.3, 1.03, 0.96), at(0.6, 1, 1), at(0.9, 1.03, 0.96)],
      },
      head: {
        turn: [at(0, 6), at(0.3, 12), at(0.6, -6), at(0.9, -12), at(1.2, 6)],
        move: [at(0.3, 3, -2), at(0.9, -3, -2)],
      },
      armFront: { turn: sway(1.2, -20, -6) },
      armBack: { turn: sway(1.2, 20, 4) },
      star1: orbit(1.2, 38, 9, 0),
      star2: orbit(1.2, 38, 9, 1 / 3),
      star3: orbit(1.2, 38, 9, 2 / 3),
    },
    fades: {
      star1: [at(0, 1), at(1.2, 1)],
      star2: [at(0, 1), at(1.2, 1)],
      star3: [at(0, 1), at(1.2, 1)],
    },
  },
  /** Jumps for joy. */
  win: {
    length: 0.8,
    bones: {
      mover: {
        move: [at(0.16, 0, 0, 'slower'), at(0.4, 0, 34, 'faster'), at(0.62, 0, 0)],
        size: [at(0.14, 1.12, 0.86), at(0.28, 0.93, 1.09), at(0.5, 0.96, 1.05), at(0.66, 1.1, 0.88)],
      },
      torso: { turn: [at(0.4, 6)] },
      head: { turn: [at(0.16, -4), at(0.4, 10), at(0.62, -2)] },
      armFront: { turn: [at(0, 60), at(0.14, 40), at(0.4, 118), at(0.64, 50), at(0.8, 60)] },
      hand: { turn: [at(0, -40), at(0.4, -105), at(0.64, -35), at(0.8, -40)] },
      armBack: { turn: [at(0, -60), at(0.14, -40), at(0.4, -118), at(0.64, -50), at(0.8, -60)] },
      footFront: { turn: [at(0.4, -30)], move: [at(0.4, 5, 0)] },
      footBack: { turn: [at(0.4, 20)], move: [at(0.4, -5, 0)] },
      tail: { turn: [at(0.2, 18), at(0.45, -24)] },
    },
  },
  /** Drops in from above. */
  opening1: {
    length: 1,
    bones: {
      mover: {
        move: [at(0, 0, 260, 'faster'), at(0.4, 0, 0, 'slower'), at(0.56, 0, 18, 'faster'), at(0.7, 0, 0)],
        size: [
          at(0, 0.9, 1.12),
          at(0.4, 0.9, 1.12),
          at(0.46, 1.24, 0.72),
          at(0.58, 0.95, 1.06),
          at(0.72, 1.08, 0.92),
          at(0.84, 1, 1),
        ],
      },
      armFront: { turn: [at(0, 115), at(0.38, 115), at(0.5, -10)] },
      hand: { turn: [at(0, -100), at(0.38, -100), at(0.5, 0)] },
      armBack: { turn: [at(0, -115), at(0.38, -115), at(0.5, 10)] },
      puff: { size: [at(0.4, 0.5, 0.3, 'slower'), at(0.76, 2, 1.1)] },
    },
    fades: { puff: [at(0.4, 0), at(0.44, 0.95), at(0.54, 0.8), at(0.78, 0)] },
  },
};

/** Those who fly hover where others stand and glide where others walk. */
const flightClips: Record<string, Clip> = {
  wait: {
    length: 1.6,
    bones: {
      mover: {
        move: [at(0, 0, 4), at(0.8, 0, 16), at(1.6, 0, 4)],
        size: [at(0.4, 0.97, 1.03), at(1.2, 1.03, 0.97)],
      },
      torso: { turn: sway(1.6, -2, 3) },
      head: { turn: sway(1.6, 4, -4) },
      armFront: { turn: [at(0, 20), at(0.9, 4), at(1.6, 20)] },
      armBack: { turn: [at(0, -20), at(0.9, -4), at(1.6, -20)] },
    },
  },
  walk: {
    length: 0.8,
    bones: {
      mover: {
        move: [at(0, 0, 6), at(0.4, 0, 18), at(0.8, 0, 6)],
        size: [at(0.2, 0.95, 1.06), at(0.6, 1.06, 0.94)],
      },
      torso: { turn: sway(0.8, -14, -9) },
      head: { turn: sway(0.8, 4, -6) },
      armFront: { turn: sway(0.8, -30, -10) },
      armBack: { turn: sway(0.8, -50, -30) },
    },
  },
};

/** Wings beat two times in a round. */
function withWings(clip: Clip): Clip {
  const { length, bones } = clip;
  const beat = (time: number) => [
    at(time, 1, 1),
    at(time + length / 8, 0.8, 1.03),
    at(time + length / 4, 1.06, 0.98),
  ];
  const size = [...beat(0), ...beat(length / 2), at(length, 1, 1)];
  return { ...clip, bones: { ...bones, torso: { ...bones?.torso, size } } };
}

const winged: Record<string, Clip> = {
  ...flightClips,
  wait: withWings(flightClips.wait),
  walk: withWings(flightClips.walk),
};

/** How a monster gets about: on its feet, floating, or on wings. */
export type Gait = 'walks' | 'floats' | 'flaps';

/** All clips of a monster; those named `harmless` have no blow. */
export function clipsOf(gait: Gait, harmless: readonly string[] = []): Record<string, Clip> {
  const clips = { ...monsterClips, ...(gait === 'floats' && flightClips), ...(gait === 'flaps' && winged) };
  return Object.fromEntries(
    Object.entries(clips).map(([name, clip]) => {
      const { events, ...rest } = gait === 'walks' ? withShadow(clip) : clip;
      return [name, harmless.includes(name) ? rest : { ...rest, events }];
    }),
  );
}
