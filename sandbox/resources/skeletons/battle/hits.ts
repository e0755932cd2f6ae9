/*
 * Builds one figure for each kind of blow from the table of hits: drawings under short names, and
 * a scene whose sprites call them by those names. Small helpers make the sprites that recur, such
 * as the flash, the spreading ring and the flying bits. The table is filled from them once, when
 * the module loads, and the exported function wraps its entries and gives them their paths. The
 * scenes share one length, and their key times have to stay within it.
 */
import type { ToneName } from '../../pictures/look';
import { effects, motifCutOut } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Moment, type Scene, type Sprite, several, sprite } from '../sprites';
import { bit, bolt, claws, cut, flake, flash, ring } from './drawings';

/** What is seen where a blow lands, by the name that skills give it. Each has the clip "hit". */
export function spineFigures(): Map<string, Figure> {
  // The name serves twice in the path, so hit_fire becomes "Spine/hit_fire/hit_fire".
  return new Map(
    Object.entries(hits).map(([name, { drawings, scene }]) => [
      `Spine/${name}/${name}`,
      effectFigure(drawings, { hit: scene }),
    ]),
  );
}

interface Hit {
  drawings: Record<string, Drawing>;
  scene: Scene;
}

/**
 * Has to stand above the table of hits, which reads it while the module loads. The bits end
 * exactly on it; a shorter length must still lie beyond the other keys, the latest being 0.38 in
 * hit_claw.
 */
const length = 0.42;

/** Flares up, and is gone before the next blow. */
function flare(drawing: string, size = 1, turn = 0): Sprite {
  return sprite(
    drawing,
    [0, { size: 0.35 * size, turn, ease: 'slower' }],
    [0.08, { size: 1.05 * size }],
    [0.18, { size: 0.95 * size, turn: turn + 6 }],
    [0.28, { size: 0.7 * size, alpha: 0 }],
  );
}

/** Spreads out behind the flash. */
const wave = sprite(
  'ring',
  [0.03, { size: 0.3, alpha: 0.9, ease: 'slower' }],
  [0.34, { size: 1.15, alpha: 0 }],
);

/** Bits fly off, away from the attacker rather than towards it. */
function bits(drawing: string, count: number, size: number, reach = 62): Sprite[] {
  return several(count, (share, index) => {
    // The fan leaves a gap on the left, where the attacker stands. With five bits and shares of 0
    // to 0.8 the angles run from -0.62 to 0.7 of pi, or about -112 to 126 degrees.
    const angle = Math.PI * (1.65 * share - 0.62);
    // Every second bit goes less far, 49.6 instead of 62, so that they do not end on one neat arc.
    const way = reach * (index % 2 ? 0.8 : 1);
    const [x, y] = [way * Math.cos(angle), way * Math.sin(angle)];
    // Most of the way is done by 0.26; then the bit sinks while it fades. With y = 50 it passes
    // 12.5, then 50, and ends at 40.
    return sprite(
      drawing,
      [0.03, { x: 0.25 * x, y: 0.25 * y, size, ease: 'slower' }],
      [0.26, { x: 0.92 * x, y: 0.92 * y + 4, turn: 120 }],
      [length, { x, y: y - 10, turn: 170, size: 0.3 * size, alpha: 0 }],
    );
  });
}

/** A flash with bits of something. */
function burst(tone: ToneName, bit: Drawing, count = 5): Hit {
  // The parameter hides the imported function of the same name here. Its key in the drawings must
  // stay the name that is handed to bits.
  return {
    drawings: { ring: ring(tone), flash: flash(tone), bit },
    scene: { length, sprites: [wave, flare('flash', 0.92), ...bits('bit', count, 1)] },
  };
}

/** A gash across the body. */
function gash(...moments: Moment[]): Sprite[] {
  return [sprite('gash', ...moments)];
}

const hits: Record<string, Hit> = {
  hit_common: {
    drawings: { ring: ring('orange'), flash: flash('gold'), star: effects.star() },
    scene: { length, sprites: [wave, flare('flash'), ...bits('star', 5, 0.85)] },
  },
  /** Carried by wings to whoever flies. */
  hit_wing: {
    drawings: {
      ring: ring('blue'),
      flash: flash('blue'),
      feather: motifCutOut('feather', 30, { pivot: [0.5, 0.5], dark: '#0f3c74' }),
    },
    scene: { length, sprites: [wave, flare('flash', 0.85), ...bits('feather', 5, 1)] },
  },
  hit_blade: {
    drawings: { flash: flash('red'), gash: cut('red'), star: effects.star() },
    scene: {
      length,
      sprites: [
        flare('flash', 0.6),
        ...gash(
          [0, { size: [0.7, 0.3], turn: 28, x: -12, y: 22, ease: 'slower' }],
          [0.1, { size: [1, 1.05], x: 0, y: 0 }],
          [0.2, { turn: 22 }],
          [0.34, { size: [0.6, 1.1], alpha: 0 }],
        ),
        ...bits('star', 3, 0.7),
      ],
    },
  },
  hit_claw: {
    drawings: { flash: flash('orange'), gash: claws('red') },
    scene: {
      length,
      sprites: [
        flare('flash', 0.75),
        ...gash(
          [0, { size: [0.9, 0.2], y: 34, ease: 'slower' }],
          [0.12, { size: [1, 1], y: 0 }],
          [0.24, { y: -4 }],
          [0.38, { size: [0.9, 0.9], y: -14, alpha: 0 }],
        ),
      ],
    },
  },
  hit_fire: burst('orange', bit('flame', 'red')),
  hit_ice: burst('blue', flake()),
  hit_poison: burst('green', bit('drop', 'green')),
  hit_leaf: burst('gold', bit('leaf', 'green'), 6),
  hit_ink: burst('purple', bit('drop', 'purple'), 7),
  hit_dream: burst('purple', bit('spark', 'gold', 28)),
  hit_storm: {
    drawings: { flash: flash('blue'), bolt: bolt('gold', 64, 30) },
    scene: {
      length,
      sprites: [
        flare('flash', 0.9),
        ...several(4, (share) => {
          // Four bolts stand a quarter turn apart, at 30, 120, 210 and 300 degrees. The same angle
          // turns the drawing and sets its direction of flight, hence the change to radians on the
          // next line.
          const turn = 360 * share + 30;
          const [x, y] = [Math.cos((turn * Math.PI) / 180), Math.sin((turn * Math.PI) / 180)];
          return sprite(
            'bolt',
            [0.02, { x: 20 * x, y: 20 * y, turn, size: [0.3, 0.9], ease: 'slower' }],
            [0.12, { x: 42 * x, y: 42 * y, size: [1, 1] }],
            [0.17, { alpha: 0.3 }],
            [0.21, { alpha: 1 }],
            [0.34, { x: 56 * x, y: 56 * y, alpha: 0 }],
          );
        }),
      ],
    },
  },
};
