/*
 * Builds the figures of effects that stay on a unit, plus a few that are shown for one event. Two
 * tables hold drawings and a scene under each name; the first must cover every look, the second
 * takes names outside that type. Most entries come from helpers for a kind of movement (rising,
 * circling, pulsing, drifting), which get a drawing and a few numbers. The tables are filled while
 * the module loads, so constants they use must be declared before them. Heights grow upwards from
 * the middle of the body, with the feet near -50 and the head near 60.
 */
import type { Look } from '../../../tables/buffs';
import { type ToneName, tones } from '../../pictures/look';
import { cutOut, effects, motifCutOut } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Scene, type Sprite, several, sprite, streaming } from '../sprites';
import { bit, bolt, flake, flash, glow, ring } from './drawings';

/**
 * What is seen of effects that last on a unit: "Spine/buff_" and the name of the look, with the clip "animation".
 * Most lie around the middle of the body; those of the head and of the feet are measured from there.
 */
export function spineFigures(): Map<string, Figure> {
  // Both tables share one space of names: an entry of the second would replace a look of the same
  // name.
  const names = { ...looks, ...others };
  return new Map(
    Object.entries(names).map(([name, { drawings, scene }]) => [
      `Spine/buff_${name}/buff_${name}`,
      effectFigure(drawings, { animation: scene }),
    ]),
  );
}

/**
 * The sprites of the scene find their drawings by these keys, so both parts must be renamed
 * together.
 */
interface Effect {
  drawings: Record<string, Drawing>;
  scene: Scene;
}

/**
 * Drawn pointing up only; change turns it over for a fall.
 */
function arrow(tone: ToneName): Drawing {
  const { light, main, line } = tones[tone];
  // Used twice: first with a thick stroke in the dark colour, which sticks out 2.5 all round as an
  // outline, then filled on top.
  const shape = 'M15 3L28 17H20V30H10V17H2Z';
  return cutOut(30, 34, [15, 17], () =>
    [
      `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/>`,
      `<path d="M15 6L23 15H13V26H11.500V15H7Z" fill="${light}"/>`,
    ].join(''),
  );
}

/** A value rises or falls: shown once. */
function change(tone: ToneName, way: 'up' | 'down'): Effect {
  // As a factor of heights and of the vertical size, -1 mirrors both the path and the picture: the
  // arrow then goes from 44 down to -50 and points downwards. The ring at the feet stays the same
  // either way.
  const up = way === 'up' ? 1 : -1;
  return {
    drawings: { ring: ring(tone, 110, 34), arrow: arrow(tone) },
    scene: {
      length: 1.1,
      sprites: [
        sprite('ring', [0, { y: -48, size: 0.4, ease: 'slower' }], [0.5, { size: 1.1, alpha: 0 }]),
        ...several(6, (share, index) => {
          // Even arrows start first, then the odd ones: 0, 0.24, 0.08, 0.32, 0.16, 0.4. The last
          // one ends at 0.4 + 0.55 = 0.95, within the length of 1.1.
          const start = 0.08 * (3 * (index % 2) + (index >> 1));
          // With shares of 0, 1/6 and so on to 5/6, adding half a step of 1/12 centres the row,
          // from about -38 to 38. The 1/12 belongs to the count of six and must change with it.
          const x = 92 * (share + 1 / 12 - 0.5);
          return sprite(
            'arrow',
            [start, { x, y: -44 * up, size: [0.7, 0.7 * up], alpha: 0 }],
            [start + 0.1, { y: -28 * up, size: [1, up], alpha: 1 }],
            [start + 0.35, { y: 18 * up }],
            [start + 0.55, { y: 50 * up, size: [0.6, 0.6 * up], alpha: 0 }],
          );
        }),
      ],
    },
  };
}

/** Things go round the head. */
function circling(drawing: Drawing, count: number, length = 1.4, y = 62): Effect {
  // One point on a flat ellipse, 72 wide and 18 high. The upper half counts as the far side: at a
  // quarter turn the thing is at y + 9 with size 0.76, and opposite, in front, at y - 9 with size
  // 1.08.
  const step = (angle: number) => ({
    x: 36 * Math.cos(angle),
    y: y + 9 * Math.sin(angle),
    // Those behind look smaller.
    size: 0.92 - 0.16 * Math.sin(angle),
  });
  // Thirteen points make twelve steps, so the last falls on the first and the round closes without
  // a jump. The times run from 0 to 1, not to the length, as in the other calls of streaming.
  const round = Array.from({ length: 13 }, (_, at) => [at / 12, step((-2 * Math.PI * at) / 12)] as const);
  // The things follow the same round and differ only in their share, which keeps them apart on it.
  return {
    drawings: { thing: drawing },
    scene: { length, sprites: several(count, (share) => streaming('thing', length, share, ...round)) },
  };
}

/** Things rise around the body, or fall. */
function drifting(
  drawing: Drawing,
  count: number,
  from: number,
  to: number,
  length = 1.3,
  alpha = 1,
): Effect {
  return {
    drawings: { thing: drawing },
    scene: {
      length,
      sprites: several(count, (share, index) => {
        // Steps of three mix the columns, so that things that follow each other do not rise side
        // by side. A count of 5 gives -39, 19.5, -19.5, 39 and 0. The count must be above 1, or
        // this divides by zero.
        const x = 78 * (((index * 3) % count) / (count - 1) - 0.5);
        // Neighbours swing to opposite sides: out by 6 at 0.2, to the other side at 0.7, and back
        // to x at the end.
        const sway = index % 2 ? 6 : -6;
        // The heights between are shares of the way from one end to the other, so a "to" below
        // "from" makes things fall: from 20 to -54 they pass 5.2 and -31.8. They are invisible at
        // both ends, which hides the jump back to the start.
        return streaming(
          'thing',
          length,
          share,
          [0, { x, y: from, size: 0.4, alpha: 0 }],
          [0.2, { x: x + sway, y: from + 0.2 * (to - from), size: 1, alpha }],
          [0.7, { x: x - sway, y: from + 0.7 * (to - from) }],
          [1, { x, y: to, size: 0.5, alpha: 0 }],
        );
      }),
    },
  };
}

/** A sign over the head, which pulses. */
function overhead(drawing: Drawing, length = 0.9): Effect {
  // The first and last keys are alike, so that the clip can be repeated without a jerk. The length
  // sets the pace of the pulse: 0.4 for the bomb looks hurried, 1.2 for the curse slow.
  return {
    drawings: { sign: drawing },
    scene: {
      length,
      sprites: [
        sprite(
          'sign',
          [0, { y: 78, size: 1, turn: -6, ease: 'smooth' }],
          [length / 2, { y: 84, size: 1.14, turn: 6, ease: 'smooth' }],
          [length, { y: 78, size: 1, turn: -6 }],
        ),
      ],
    },
  };
}

/** Something that covers the unit and breathes. */
function around(drawing: Drawing, more: Record<string, Drawing> = {}, sprites: Sprite[] = []): Effect {
  // The cover grows wider as it gets lower, and ends as it began. Additional sprites must name a
  // key of the additional drawings and end by 1.2, because the length is fixed here.
  return {
    drawings: { cover: drawing, ...more },
    scene: {
      length: 1.2,
      sprites: [
        sprite(
          'cover',
          [0, { size: 1, ease: 'smooth' }],
          [0.6, { size: [1.04, 0.98], ease: 'smooth' }],
          [1.2, { size: 1 }],
        ),
        ...sprites,
      ],
    },
  };
}

/**
 * The pivot here is a share of the picture, unlike the one of cutOut, which is in the units of the
 * drawing. In the middle, it lets a sign turn and swell on the spot.
 */
function centred(motif: string, size: number, dark?: string): Drawing {
  return motifCutOut(motif, size, { pivot: [0.5, 0.5], dark });
}

/** A shell of light with a shining rim. */
function bubble(tone: ToneName): Drawing {
  const { light, main, line } = tones[tone];
  // The gradient is almost clear up to 55 hundredths of the radius and thickens towards the rim,
  // so the unit stays visible. The light ellipse of 3 lies on the dark one of 7 and leaves a dark
  // edge of 2 on both sides.
  return cutOut(136, 148, [68, 78], () =>
    [
      `<radialGradient id="shell"><stop offset=".55" stop-color="${light}" stop-opacity=".06"/><stop offset="1" stop-color="${main}" stop-opacity=".6"/></radialGradient>`,
      `<ellipse cx="68" cy="74" rx="62" ry="68" fill="url(#shell)" stroke="${line}" stroke-width="7"/>`,
      `<ellipse cx="68" cy="74" rx="62" ry="68" fill="none" stroke="${light}" stroke-width="3"/>`,
      '<path d="M24 52C28 36 40 24 54 20" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".9"/>',
    ].join(''),
  );
}

/** A block of ice; what is in it shows through. */
function ice(): Drawing {
  const { light, main, line } = tones.blue;
  const shape = 'M30 10L92 4L124 34L130 104L108 142L34 146L8 112L6 44Z';
  // Only the fill is half clear; the outline keeps its full strength. The inner lines start from
  // corners of the shape, so they must be moved along with it.
  return cutOut(136, 150, [68, 84], () =>
    [
      `<path d="${shape}" fill="${light}" fill-opacity=".5" stroke="${line}" stroke-width="7" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="none" stroke="#fff" stroke-width="2.500" stroke-linejoin="round"/>`,
      `<path d="M30 10L46 40L40 112L34 146M92 4L96 36L46 40M96 36L130 104M40 112L108 142" fill="none" stroke="${main}" stroke-width="2.500" opacity=".7"/>`,
      '<path d="M18 52L32 24M24 66L40 36" stroke="#fff" stroke-width="6" stroke-linecap="round"/>',
    ].join(''),
  );
}

/** Vines that grow out of the ground and hold the feet. */
function vines(): Drawing {
  const { light, main, line } = tones.green;
  // Two vines in one path: the second "M" lifts the pen. "S" mirrors the last control point, which
  // keeps the bends smooth.
  const way =
    'M8 60C2 34 26 30 30 46S52 66 56 44S82 26 86 46S108 56 104 30M22 62C30 44 44 40 60 48S88 62 98 58';
  const stroke = (width: number, colour: string) =>
    `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  // Place and turn of each leaf. A leaf is drawn with its stalk at 0 0, so it is first turned
  // round the stalk and then moved to its place on the vine.
  const leaves = [
    [12, 34, -30],
    [58, 34, 10],
    [104, 26, 30],
    [84, 34, -12],
  ].map(
    ([x, y, turn]) =>
      `<path d="M0 0C9-7 9-17 0-24C-9-17-9-7 0 0Z" transform="translate(${x} ${y}) rotate(${turn})" fill="${light}" stroke="${line}" stroke-width="3"/>`,
  );
  // The pivot lies near the lower edge, 62 of 70, so that the vines stretch upwards from the
  // ground when their size changes, instead of swelling both ways.
  return cutOut(114, 70, [57, 62], () => [stroke(15, line), stroke(8, main), ...leaves].join(''));
}

/** A round weight on its chain. */
function weight(): Drawing {
  const { light, main, dark, line } = tones.steel;
  // The lighter circles sit a little up and to the left of the dark ones, which makes the weight
  // look round and lit from there.
  return cutOut(44, 66, [22, 40], () =>
    [
      `<g fill="none" stroke="${line}" stroke-width="8"><ellipse cx="22" cy="9" rx="5" ry="6"/><ellipse cx="22" cy="20" rx="5" ry="6"/></g>`,
      `<g fill="none" stroke="${light}" stroke-width="3"><ellipse cx="22" cy="9" rx="5" ry="6"/><ellipse cx="22" cy="20" rx="5" ry="6"/></g>`,
      `<circle cx="22" cy="44" r="20" fill="${line}"/><circle cx="22" cy="44" r="17" fill="${dark}"/><circle cx="20" cy="42" r="13" fill="${main}"/><circle cx="15" cy="37" r="4" fill="${light}"/>`,
    ].join(''),
  );
}

/** A spiral, for those who no longer know where they are. */
function whirl(): Drawing {
  const way = 'M16 16C16 13 20 13 20 17S13 21 12 16S18 8 23 11S27 24 18 26S5 20 7 11';
  const stroke = (width: number, colour: string) =>
    `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  // The same line twice: 8 wide in the dark colour, then 3.5 in the light one, which leaves a
  // border of 2.25 on each side.
  return cutOut(32, 32, [16, 16], () =>
    [stroke(8, tones.purple.line), stroke(3.5, tones.purple.light)].join(''),
  );
}

/**
 * Drawn as an open line with a border, whereas the note in missiles.ts is a filled shape.
 */
function note(): Drawing {
  const { light, line } = tones.blue;
  const way = 'M13 27V8L26 5V23M13 27A4 3 0 1 1 12 25M26 23A4 3 0 1 1 25 21';
  const stroke = (width: number, colour: string) =>
    `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>`;
  return cutOut(34, 34, [17, 17], () => [stroke(9, line), stroke(4, light)].join(''));
}

/** Flickers here and there over the body. */
function flickers(drawing: string, count: number, length: number): Sprite[] {
  // The length given here must not exceed that of the scene. Place and turn come from the index by
  // remainders, so they look scattered and yet are the same on each run.
  return several(count, (share, index) => {
    // Starts are spread over nine tenths of the length: six in 0.8 begin at 0, 0.12 and so on to
    // 0.6. That last one would end at 0.82 and is cut to 0.8 below. Its key before that, at 0.73,
    // must stay earlier than the cut.
    const start = length * share * 0.9;
    const turn = (index * 137) % 180;
    // The remainders keep x between -35 and 34 and y between -40 and 43, which is about the body.
    // The second flicker, for example, is at 18, -3 with a turn of 137.
    return sprite(
      drawing,
      [start, { x: ((index * 53) % 70) - 35, y: ((index * 37) % 84) - 40, turn, size: 0.7, alpha: 1 }],
      [start + 0.05, { size: 1.05 }],
      [start + 0.09, { alpha: 0.35 }],
      [start + 0.13, { alpha: 1 }],
      [Math.min(length, start + 0.22), { size: 0.85, alpha: 0 }],
    );
  });
}

/**
 * One object for both shock and cage, so a change shows in both.
 */
const shocks: Effect = {
  drawings: { bolt: bolt('gold', 62, 30) },
  scene: { length: 0.8, sprites: flickers('bolt', 6, 0.8) },
};

/**
 * The type demands an entry for each look and admits no others, so a look added to the table of
 * buffs does not compile until it has its effect here.
 */
const looks: Record<Look, Effect> = {
  attackUp: change('red', 'up'),
  defenceUp: change('blue', 'up'),
  magicDefenceUp: change('purple', 'up'),
  haste: change('gold', 'up'),
  healingUp: change('green', 'up'),
  healthUp: change('green', 'up'),
  armourBreak: change('orange', 'up'),
  attackDown: change('red', 'down'),
  defenceDown: change('blue', 'down'),
  magicDefenceDown: change('purple', 'down'),
  aimDown: change('grey', 'down'),
  slow: change('gold', 'down'),
  healingDown: change('green', 'down'),

  heal: drifting(centred('red-heart', 22, tones.red.line), 6, -40, 66),
  charge: {
    drawings: { ring: ring('gold', 120, 40), spark: bit('spark', 'gold', 26) },
    scene: {
      length: 1,
      sprites: [
        ...several(2, (share) =>
          streaming(
            'ring',
            1,
            share,
            [0, { y: -48, size: 1.3, alpha: 0 }],
            [0.6, { size: 0.8, alpha: 1 }],
            [1, { size: 0.5, alpha: 0 }],
          ),
        ),
        ...several(5, (share) => {
          const angle = 2 * Math.PI * share + 0.4;
          // Sparks start on an ellipse around the body and are drawn in to a quarter of their
          // distance: one at x = 84 passes 67.2 and ends at 21.
          const [x, y] = [84 * Math.cos(angle), 76 * Math.sin(angle) + 6];
          // Doubling the share mixes the order: the five get 0, 0.4, 0.8, 0.2 and 0.6, so the
          // sparks do not light up one after the other round the circle.
          return streaming(
            'spark',
            1,
            (share * 2) % 1,
            [0, { x, y, size: 0.5, alpha: 0, turn: 0 }],
            [0.35, { x: 0.8 * x, y: 0.8 * y, size: 1, alpha: 1, turn: 60 }],
            [1, { x: 0.25 * x, y: 0.25 * y, size: 0.3, alpha: 0, turn: 170 }],
          );
        }),
      ],
    },
  },
  hidden: drifting(effects.puff(), 5, -56, 30, 1.6, 0.7),
  taunt: overhead(centred('anger-symbol', 44, tones.red.line), 0.7),
  focus: overhead(centred('bullseye', 38)),
  song: drifting(note(), 4, -20, 74, 2.6),
  damageCut: around(bubble('blue')),

  stun: circling(effects.star(), 4),
  freeze: around(ice(), { flake: flake(24) }, [
    sprite(
      'flake',
      [0, { x: -44, y: 50, size: 0.4, alpha: 0 }],
      [0.3, { size: 1, alpha: 1 }],
      [0.8, { turn: 50, alpha: 0 }],
    ),
    sprite(
      'flake',
      [0.5, { x: 46, y: 4, size: 0.4, alpha: 0 }],
      [0.8, { size: 1, alpha: 1 }],
      [1.2, { turn: 50, alpha: 0 }],
    ),
  ]),
  confusion: circling(whirl(), 3, 1.8),
  root: {
    drawings: { vines: vines() },
    scene: {
      length: 1.2,
      sprites: [
        sprite(
          'vines',
          [0, { y: -56, size: [1, 1], ease: 'smooth' }],
          [0.6, { size: [0.94, 1.1], ease: 'smooth' }],
          [1.2, { size: [1, 1] }],
        ),
      ],
    },
  },
  silence: overhead(centred('zipper-mouth-face', 40)),
  ground: {
    drawings: { weight: weight() },
    scene: {
      length: 1,
      sprites: several(2, (share) => {
        // Tells the two weights apart by a share of 0 for the first, which goes to the left. With
        // more than two, the others would all lie on the right.
        const x = share ? 34 : -34;
        return sprite(
          'weight',
          [0, { x, y: -40, turn: 6, ease: 'smooth' }],
          [0.5, { turn: -6, y: -44, ease: 'smooth' }],
          [1, { turn: 6, y: -40 }],
        );
      }),
    },
  },
  burn: drifting(bit('flame', 'orange', 38), 7, -52, 26, 0.8),
  poison: drifting(centred('bubbles', 26, tones.green.line), 6, -44, 58, 1.5),
  bleed: drifting(bit('drop', 'red', 24), 5, 20, -54, 0.9),
  shock: shocks,
  cage: shocks,
  curse: overhead(centred('skull', 40, tones.purple.line), 1.2),
  bomb: overhead(centred('bomb', 44, tones.red.line), 0.4),
  pull: overhead(centred('magnet', 38, tones.red.line), 0.6),
};

/**
 * These names are not checked against the looks. Where sprites start one after another, the last
 * must still end within the length: in tuteng10 the last ring ends at 0.9 and the last spark at 1,
 * of 1.1.
 */
const others: Record<string, Effect> = {
  /** Seeds burst open before they hold the feet. */
  1012: {
    drawings: { vines: vines(), flash: flash('green', 80), leaf: bit('leaf', 'green', 24) },
    scene: {
      length: 0.5,
      sprites: [
        sprite('flash', [0, { y: -30, size: 0.3 }], [0.1, { size: 1.1 }], [0.24, { size: 0.8, alpha: 0 }]),
        sprite('vines', [0.04, { y: -48, size: [0.3, 0.2], ease: 'beyond' }], [0.3, { size: 1 }], [0.5, {}]),
        ...several(5, (share) =>
          sprite(
            'leaf',
            [0.05, { x: 0, y: -30, turn: 0, ease: 'slower' }],
            [0.5, { x: 130 * (share - 0.4), y: 20 - 50 * Math.abs(share - 0.4), turn: 200, alpha: 0 }],
          ),
        ),
      ],
    },
  },
  /** A curse strikes back. */
  hearthit: {
    drawings: {
      glow: glow('purple', 120),
      heart: centred('broken-heart', 62, tones.purple.line),
      bolt: bolt('purple', 60, 28),
    },
    scene: {
      length: 0.55,
      sprites: [
        sprite('glow', [0, { size: 0.3 }], [0.15, { size: 1.2 }], [0.5, { alpha: 0 }]),
        sprite(
          'heart',
          [0, { size: 0.2, ease: 'slower' }],
          [0.12, { size: 1.2 }],
          [0.22, { size: 0.95 }],
          [0.36, { size: 1.05 }],
          [0.55, { size: 0.7, y: -12, alpha: 0 }],
        ),
        ...flickers('bolt', 3, 0.5),
      ],
    },
  },
  /** Somebody rises again. */
  tuteng10: {
    drawings: {
      glow: glow('gold', 170),
      ring: ring('gold', 130, 44),
      spark: bit('spark', 'gold', 30),
      bird: centred('dove', 60),
    },
    scene: {
      length: 1.1,
      sprites: [
        sprite(
          'glow',
          [0, { size: [0.4, 0.8], alpha: 0 }],
          [0.4, { size: [0.9, 1.4], alpha: 1 }],
          [1.1, { size: [0.3, 1.8], alpha: 0 }],
        ),
        ...several(3, (share) =>
          sprite(
            'ring',
            [0.3 * share, { y: -56, size: 0.5, alpha: 1 }],
            [0.3 * share + 0.7, { y: 60, size: 1.1, alpha: 0 }],
          ),
        ),
        sprite(
          'bird',
          [0.1, { y: -20, size: 0.3, alpha: 0 }],
          [0.4, { y: 20, size: 1, alpha: 1 }],
          [0.8, { y: 60 }],
          [1.1, { y: 110, alpha: 0 }],
        ),
        ...several(6, (share, index) =>
          sprite(
            'spark',
            [0.1 * index, { x: 90 * (share - 0.42), y: -40, size: 0.4 }],
            [0.1 * index + 0.25, { y: 20, size: 1, turn: 90 }],
            [0.1 * index + 0.5, { y: 70, size: 0.3, alpha: 0 }],
          ),
        ),
      ],
    },
  },
};
