/*
 * Builds four keyframed effects and files them by resource path. Each builder names its drawings
 * in a record, writes sprites that refer to those names by string, and hands both to
 * `effectFigure` with a box of x, y, width and height. A sprite lists pairs of time and pose, and
 * later keys often name just what changes. Renaming a drawing therefore means renaming it in its
 * sprites too.
 */
import { ink, tones } from '../../pictures/look';
import { cutOut, effects } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Sprite, several, sprite } from '../sprites';
import { bit, flash, glow, ring, streak } from './drawings';

/** What is seen when a monster casts its star skill, and the wings that carry a blow to whoever flies. */
export const spineFigures = () =>
  new Map([
    ['Spine/skillglow/skillglow', skillGlow()],
    ['Spine/cutin_banner/cutin_banner', banner()],
    ['Spine/cutin_burst/cutin_burst', burst()],
    ['Spine/wing_fly/wing_fly', wings()],
  ]);

/** Strength gathers around the caster and flares up. */
function skillGlow(): Figure {
  const length = 0.9;
  // The turning point of the clip: one ring shrinks until this moment, a second one grows from it,
  // and the sparks reverse here. Their next key is at `gather + 0.28`, now 0.7, so `length` has to
  // stay above that.
  const gather = 0.42;
  return effectFigure(
    {
      glow: glow('gold', 190),
      ring: ring('gold', 190),
      rays: effects.aura(),
      spark: bit('spark', 'gold', 30),
    },
    {
      animation: {
        length,
        sprites: [
          sprite(
            'glow',
            [0, { size: 0.5, alpha: 0 }],
            [gather, { size: 1, alpha: 0.7 }],
            [length, { size: 1.5, alpha: 0 }],
          ),
          sprite('ring', [0.05, { size: 1.4, alpha: 0, ease: 'faster' }], [gather, { size: 0.45, alpha: 1 }]),
          sprite('ring', [gather, { size: 0.5, ease: 'slower' }], [length, { size: 1.7, alpha: 0 }]),
          sprite(
            'rays',
            [gather - 0.04, { size: 0.5, alpha: 0 }],
            [gather + 0.08, { size: 1.2, alpha: 0.85, turn: 10 }],
            [length, { size: 1.4, alpha: 0, turn: 40 }],
          ),
          ...several(8, (share) => {
            const angle = 2 * Math.PI * share;
            // Sparks start on a circle of radius 120, are drawn in to 18 and fly out again to 96.
            // A share of 0.25 is a quarter turn and gives the point (0, 120). The 26 and 50 added
            // to `y` later lift them while they spread.
            const [x, y] = [120 * Math.cos(angle), 120 * Math.sin(angle)];
            return sprite(
              'spark',
              [0, { x, y, size: 1, alpha: 0, ease: 'faster' }],
              [0.12, { x: 0.9 * x, y: 0.9 * y, alpha: 1, turn: 30, ease: 'faster' }],
              [gather, { x: 0.15 * x, y: 0.15 * y, size: 0.5, turn: 160, ease: 'slower' }],
              [gather + 0.28, { x: 0.8 * x, y: 0.8 * y + 26, size: 1.1, turn: 240 }],
              [length, { y: 0.9 * y + 50, size: 0.3, alpha: 0 }],
            );
          }),
        ],
      },
    },
    [-95, -95, 190, 190],
  );
}

/**
 * The outline, teeth and rays are written in fixed coordinates for this size, so new numbers here
 * would not rescale the picture. They would still move the pivot, the start of the sweep and the
 * box.
 */
const [bannerWidth, bannerHeight] = [500, 170];

/** A strip of painted hide with a torn end, sun rays and a row of teeth. */
function strip(): Drawing {
  const shape = 'M0 26L452 8L418 36L494 52L430 74L482 98L410 112L446 140L0 154Z';
  const { light, main, dark, line } = tones.orange;
  const rays = Array.from(
    { length: 16 },
    (_, index) => `<path d="M110 90L${700} ${60}V${120}Z" transform="rotate(${index * 22.5} 110 90)"/>`,
  );
  // Teeth are 16 wide at steps of 20, which leaves gaps of 4. Their base climbs from 145 to 139
  // along the row, as the lower edge of the strip also rises to the right.
  const teeth = Array.from({ length: 21 }, (_, index) => {
    const x = 6 + index * 20;
    return `M${x} ${145 - 0.3 * index}l8-15 8 14.6z`;
  });
  // Paint order makes the border: the ink stroke of 14 reaches 7 beyond the shape, the gold one of
  // 6 covers the inner 3, and 4 of ink stay visible. Everything from the hide to the teeth is
  // clipped to the torn shape.
  return cutOut(bannerWidth, bannerHeight, [bannerWidth / 2, bannerHeight / 2], () =>
    [
      `<linearGradient id="hide"><stop stop-color="${light}"/><stop offset=".35" stop-color="${main}"/><stop offset="1" stop-color="${tones.red.main}"/></linearGradient>`,
      `<clipPath id="edge"><path d="${shape}"/></clipPath>`,
      `<path d="${shape}" fill="${ink}" stroke="${ink}" stroke-width="14" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="${tones.gold.main}" stroke="${tones.gold.main}" stroke-width="6" stroke-linejoin="round"/>`,
      `<g clip-path="url(#edge)"><path d="M0 0H${bannerWidth}V${bannerHeight}H0Z" fill="url(#hide)"/>`,
      `<g fill="${light}" opacity=".35">${rays.join('')}</g>`,
      `<path d="M0 140L452 126V170H0Z" fill="${line}" opacity=".85"/><path d="M0 26L452 8V22L0 40Z" fill="${dark}"/>`,
      `<path d="${teeth.join('')}" fill="#fff4dc" stroke="${ink}" stroke-width="2" stroke-linejoin="round"/></g>`,
    ].join(''),
  );
}

/** Sweeps in from the left. Its events tell when the name of the skill and the caster may show on it. */
function banner(): Figure {
  // The strip starts a full width to the left, overshoots to 12 at 0.16 and settles at 0.26; the
  // empty key holds it to the end. The events are tied to these times by number alone, so a
  // retimed sweep needs them moved as well. The last of the four streaks runs from 0.18 to 0.42.
  return effectFigure(
    { strip: strip(), streak: streak('gold', 220, 16) },
    {
      cutin: {
        length: 0.6,
        sprites: [
          sprite(
            'strip',
            [0, { x: -bannerWidth, size: [1.15, 0.8], ease: 'slower' }],
            [0.16, { x: 12, size: [1.03, 1.02] }],
            [0.26, { x: 0, size: 1 }],
            [0.6, {}],
          ),
          ...several(4, (share, index) =>
            sprite(
              'streak',
              [0.06 * index, { x: -300, y: 50 - 110 * share, alpha: 0.9, ease: 'even' }],
              [0.06 * index + 0.24, { x: 260, alpha: 0 }],
            ),
          ),
        ],
        events: { word_cutin: [0.16], monster_cutin: [0.2] },
      },
    },
    [-bannerWidth / 2, -bannerHeight / 2, bannerWidth, bannerHeight],
  );
}

/** Flares up behind the caster on the banner. */
function burst(): Figure {
  // Rays, flash and stars have their first key here, so this value delays the whole flare. The end
  // times 0.9 and 1.6 do not shift with it.
  const start = 0.18;
  const stars: Sprite[] = several(7, (share) => {
    const angle = 2 * Math.PI * share;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    return sprite(
      'star',
      [start, { x: 30 * x, y: 30 * y, size: 1.3, ease: 'slower' }],
      [start + 0.35, { x: 110 * x, y: 82 * y, turn: 180 }],
      [0.9, { y: 82 * y - 30, size: 0.4, alpha: 0 }],
    );
  });
  return effectFigure(
    { rays: effects.aura(), flash: flash('gold', 190), star: effects.star() },
    {
      cutin: {
        length: 1.6,
        sprites: [
          sprite(
            'rays',
            [start, { size: 0.5, alpha: 0 }],
            [start + 0.15, { size: 1.2, alpha: 1 }],
            [1.6, { turn: 60 }],
          ),
          sprite(
            'flash',
            [start, { size: 0.2, ease: 'slower' }],
            [start + 0.1, { size: 1.12 }],
            [start + 0.2, { size: 0.96, turn: 5 }],
            [1.6, { size: 1, turn: 14 }],
          ),
          ...stars,
        ],
      },
    },
    [-95, -95, 190, 190],
  );
}

/** Grows to the left and up. */
function wing(): Drawing {
  const { light, line } = tones.blue;
  const feathers =
    'M52 48C40 50 22 46 14 34C20 36 24 36 27 35C16 31 8 22 6 10C12 16 18 19 23 20C18 14 16 8 17 3C30 12 50 22 52 48Z';
  return cutOut(58, 54, [50, 46], () =>
    [
      `<path d="${feathers}" fill="${line}" stroke="${line}" stroke-width="6" stroke-linejoin="round"/><path d="${feathers}" fill="#fff"/>`,
      `<path d="M50 46C42 46 30 44 24 39C36 40 44 40 48 36C46 30 40 24 32 20C42 22 52 32 50 46Z" fill="${light}"/>`,
    ].join(''),
  );
}

/** A pair of wings with a blow between them, on its way to the right. */
function wings(): Figure {
  // `side` is 1 or -1 and flips offset, turn and height together: for -1 the wing sits at y -8 and
  // turns from -12 to -40 and back. First and last key agree, so the beat can repeat without a
  // jump.
  const beating = (side: number): Sprite =>
    sprite(
      'wing',
      [0, { x: -10, y: 8 * side, turn: 12 * side, size: [0.9, side] }],
      [0.12, { turn: 40 * side, size: [0.9, 0.75 * side] }],
      [0.24, { turn: 12 * side, size: [0.9, side] }],
    );
  return effectFigure(
    {
      streak: streak('blue', 92, 26),
      wing: wing(),
      flash: flash('gold', 48),
    },
    {
      animation: {
        length: 0.24,
        sprites: [
          sprite('streak', [0, { size: [1, 1] }], [0.12, { size: [1.12, 0.9] }], [0.24, { size: [1, 1] }]),
          beating(1),
          beating(-1),
          sprite('flash', [0, { x: 6, turn: 0 }], [0.24, { turn: -40 }]),
        ],
      },
    },
    [-60, -40, 100, 80],
  );
}
