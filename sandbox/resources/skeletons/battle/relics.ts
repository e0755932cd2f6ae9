/*
 * Builds five figures, keyed by path: a small glitter behind a mark, and four scenes that fill the
 * screen around its middle, with y counted upwards. Each builder pairs named drawings with sprites
 * that move them through timed poses. Where many copies of one drawing appear, the index times a
 * factor, taken modulo a count, scatters their starts so that they don't run in a row from left to
 * right. The times are set by hand, so a longer movement or a later start has to be checked
 * against the length of its scene.
 */
import { sticker, tones } from '../../pictures/look';
import { cutOut, effects, motifCutOut } from '../cut-outs';
import type { Drawing, Figure, Rig } from '../rig';
import { effectFigure, type Scene, type Sprite, several, sprite } from '../sprites';
import { bit, flake, flash, glow, ring, streak } from './drawings';

/**
 * Sacred relics: the burst of their marks, and what fills the screen when they act, measured from its middle.
 * The cannon and the light come from the left; the others strike either side.
 */
export const spineFigures = () =>
  new Map([
    ['Spine/shenwuicon/shenwuicon', mark()],
    ['Spine/swfazhan/swfazhan', bindingCircle()],
    ['Spine/swcanon/swcanon', cannon()],
    ['Spine/snowblast/snowblast', blizzard()],
    ['Spine/swlight/swlight', lightFromAbove()],
  ]);

/** Where the monsters stand. */
const lane = -165;
/**
 * Left, bottom, width and height: with the origin in the middle, it reaches from -480 to 480
 * across and from -320 to 320 upwards.
 */
const screen: Rig['box'] = [-480, -320, 960, 640];

/**
 * Puts the scene under the name "animation" and gives the figure the box of the screen, so the
 * scenes can place their sprites in screen measures.
 */
function whole(drawings: Record<string, Drawing>, animation: Scene): Figure {
  return effectFigure(drawings, { animation }, screen);
}

/** Lies behind the mark at the end of its bar. */
function mark(): Figure {
  // Rays and flash end at the size they began with, while turning in opposite directions.
  const length = 0.8;
  return effectFigure(
    { rays: effects.aura(), flash: flash('gold', 120), star: effects.star() },
    {
      animation: {
        length,
        sprites: [
          sprite(
            'rays',
            [0, { size: 0.6 }],
            [0.4, { size: 0.85, turn: 15 }],
            [length, { size: 0.6, turn: 30 }],
          ),
          sprite(
            'flash',
            [0, { size: 0.8 }],
            [0.4, { size: 1.05, turn: -10 }],
            [length, { size: 0.8, turn: -20 }],
          ),
          ...several(6, (share) => {
            // Six directions round the circle; the stars travel along them from 20 to 78 away from
            // the middle.
            const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
            return sprite(
              'star',
              [0, { x: 20 * x, y: 20 * y, ease: 'slower' }],
              [length, { x: 78 * x, y: 78 * y, turn: 140, size: 0.3, alpha: 0 }],
            );
          }),
        ],
      },
    },
  );
}

/** A ring of signs as it lies on the ground. */
function seal(): Drawing {
  const { light, main, line } = tones.purple;
  // A height of 0.22 of the width makes a circle look as if it lay flat. The widest, 196 with a
  // line of 12, reaches 202 across and about 49 down, which just fits the 210 by 50 on each side
  // of the centre.
  const oval = (rx: number, width: number, colour: string) =>
    `<ellipse cx="210" cy="50" rx="${rx}" ry="${rx * 0.22}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  const signs = Array.from({ length: 10 }, (_, index) => {
    // Ten signs, 36 degrees apart, on a circle of 158, about midway between the ovals of 118 and
    // 196. The same 0.22 flattens their places: index 5 lands at 52.0, 50.0.
    const angle = (2 * Math.PI * index) / 10;
    const [x, y] = [210 + 158 * Math.cos(angle), 50 + 158 * 0.22 * Math.sin(angle)];
    return `<path transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(1 .45)" d="M-9 8L0-12L9 8M-9 0H9" fill="none" stroke="${light}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`;
  });
  return cutOut(420, 100, [210, 50], () =>
    [
      `<ellipse cx="210" cy="50" rx="200" ry="43" fill="${main}" opacity=".45"/>`,
      oval(196, 12, line),
      oval(196, 6, light),
      oval(118, 9, line),
      oval(118, 4, light),
      ...signs,
    ].join(''),
  );
}

/** Light that stands on its bone. */
function pillar(from: string, to: string): Drawing {
  // The pivot sits at the foot of the shape, so a change of height makes the light grow upwards
  // from the ground instead of in both directions. The gradient runs from clear at the top to
  // nearly solid at the foot.
  return cutOut(70, 260, [35, 254], () =>
    [
      `<linearGradient id="pillar" x2="0" y2="1"><stop stop-color="${from}" stop-opacity="0"/><stop offset="1" stop-color="${to}" stop-opacity=".95"/></linearGradient>`,
      '<path d="M4 0H66L58 254H12Z" fill="url(#pillar)"/><path d="M24 60H46L42 254H28Z" fill="#fff" opacity=".6"/>',
    ].join(''),
  );
}

/**
 * The seal spreads on the ground first, pillars and sparks rise from it, and it folds flat at the
 * end. At its widest it measures 420 times 2.25, or 945, just within the 960 of the screen.
 */
function bindingCircle(): Figure {
  const length = 1.7;
  return whole(
    {
      seal: seal(),
      pillar: pillar(tones.purple.light, tones.purple.main),
      spark: bit('spark', 'purple', 34),
    },
    {
      length,
      sprites: [
        sprite(
          'seal',
          [0, { y: lane, size: [0.2, 0.2], alpha: 0, ease: 'slower' }],
          [0.35, { size: [2.25, 1.7], alpha: 1 }],
          [0.45, { size: [2.15, 1.6] }],
          [1.3, { size: [2.2, 1.65] }],
          [length, { size: [1.9, 0.2], alpha: 0 }],
        ),
        ...several(10, (share, index) => {
          // Gives starts from 0.3 to 0.72 in scattered order: index 1 waits for three steps, index
          // 2 for six. Seven steps serve ten pillars, so the last three share their starts with
          // the first three. The latest is gone at 1.22.
          const start = 0.3 + 0.07 * ((index * 3) % 7);
          return sprite(
            'pillar',
            [
              start,
              { x: -350 + 820 * share, y: lane + (index % 2 ? 26 : -22), size: [0.4, 0.1], ease: 'slower' },
            ],
            [start + 0.16, { size: [1.1, 1.15] }],
            [start + 0.5, { size: [0.5, 1.3], alpha: 0 }],
          );
        }),
        ...several(12, (share, index) => {
          // Since 5 and 12 have no common factor, the twelve sparks get twelve different starts,
          // from 0.35 to 0.9. The last one fades at 1.45, before the length of 1.7.
          const start = 0.35 + 0.05 * ((index * 5) % 12);
          return sprite(
            'spark',
            [start, { x: -400 + 870 * share, y: lane, size: 0.4 }],
            [start + 0.25, { y: lane + 90, size: 1, turn: 90 }],
            [start + 0.55, { y: lane + 190, size: 0.3, alpha: 0 }],
          );
        }),
      ],
    },
  );
}

/**
 * The outline comes first, as one thick shape round tube and muzzle, and the coloured parts cover
 * its inside. The turn by -12 degrees raises the muzzle on the right; the wheel is added outside
 * that group and so stays level.
 */
function barrel(): Drawing {
  const { light, main, dark, line } = tones.clay;
  const tube = 'M24 50C18 26 30 12 52 14L168 4V74L52 88C34 88 26 72 24 50Z';
  const muzzle = 'M160-2H182V80H160Z';
  return cutOut(200, 150, [70, 128], () =>
    [
      '<g transform="translate(6 14) rotate(-12 60 50)">',
      `<path d="${tube}${muzzle}" fill="${line}" stroke="${line}" stroke-width="9" stroke-linejoin="round"/>`,
      `<path d="${tube}" fill="${main}"/><path d="${muzzle}" fill="${tones.gold.main}"/><path d="M34 34C40 22 52 22 60 22L158 12V26L60 38Z" fill="${light}"/>`,
      `<path d="M76 12V86M120 8V80" stroke="${tones.gold.main}" stroke-width="9"/><path d="M30 66C36 84 50 84 60 82L158 66V74L52 88C34 88 30 76 30 66Z" fill="${dark}"/>`,
      '</g>',
      sticker('wheel', 34, 62, 76, line, 4),
    ].join(''),
  );
}

/** Rolls in from the side of its owner and fires over the lane. */
function cannon(): Figure {
  const length = 2;
  // Where the balls land, measured across from the middle, in the order of firing. Balls, blasts,
  // kicks and puffs all come from this list, so one more entry adds all four; six entries fill the
  // scene up to 1.93 of its 2 seconds.
  const shots = [180, 60, 300, 120, 400, 240];
  // The first shot waits until the cannon has stopped at 0.36. The six follow at 0.45, 0.59 and so
  // on up to 1.15.
  const fired = (index: number) => 0.45 + 0.14 * index;
  const [x, y] = [-390, lane + 6];
  // Each ball rises to 110 halfway to its target, slowing down, and falls faster. The first leaves
  // from -260, passes -40 at 0.65 and lands at 180 at 0.87.
  const balls: Sprite[] = shots.map((target, index) =>
    sprite(
      'ball',
      [fired(index), { x: x + 130, y: y + 100, size: 0.7, ease: 'slower' }],
      [fired(index) + 0.2, { x: (x + 130 + target) / 2, y: 110, size: 1, ease: 'faster' }],
      [fired(index) + 0.42, { x: target, y: lane + 20 }],
    ),
  );
  const blasts: Sprite[] = shots.flatMap((target, index) => {
    // The same 0.42 that the ball needs to land; change both together, or the blast no longer
    // meets the ball.
    const start = fired(index) + 0.42;
    return [
      sprite(
        'ring',
        [start, { x: target, y: lane, size: 0.4, ease: 'slower' }],
        [start + 0.35, { size: 1.5, alpha: 0 }],
      ),
      sprite(
        'blast',
        [start, { x: target, y: lane + 34, size: 0.3, turn: 40 * index, ease: 'slower' }],
        [start + 0.09, { size: 1.15 }],
        [start + 0.2, { size: 1 }],
        [start + 0.36, { size: 0.7, alpha: 0 }],
      ),
    ];
  });
  // Two moments for each shot: at rest when it fires, and 14 back with a tilt of 5 shortly after.
  // The next shot's first moment brings the cannon forward again, and the one at 1.5 does so after
  // the last. The constant types keep each pair a tuple of time and pose.
  const kicks = shots.flatMap((_, index) => [
    [fired(index), { x, turn: 0, ease: 'slower' }] as const,
    [fired(index) + 0.05, { x: x - 14, turn: 5 }] as const,
  ]);
  return whole(
    {
      ring: ring('orange', 180, 60),
      ball: motifCutOut('bomb', 46, { pivot: [0.5, 0.5] }),
      cannon: barrel(),
      blast: flash('orange', 150),
      puff: effects.puff(),
    },
    {
      length,
      sprites: [
        ...balls,
        sprite(
          'cannon',
          [0, { x: -700, y, size: 1.15, ease: 'slower' }],
          [0.36, { x }],
          ...kicks,
          [1.5, { x, turn: 0, ease: 'faster' }],
          [length, { x: -740 }],
        ),
        ...blasts,
        ...shots.map((_, index) =>
          sprite(
            'puff',
            [fired(index), { x: x + 140, y: y + 90, size: 0.6, ease: 'slower' }],
            [fired(index) + 0.3, { x: x + 200, y: y + 130, size: 1.7, alpha: 0 }],
          ),
        ),
      ],
    },
  );
}

/** A spike of ice that stands on its bone. */
function spike(): Drawing {
  const { light, main, line } = tones.blue;
  const shape = 'M8 140L22 52L34 74L52 6L66 62L78 40L92 140Z';
  // The pivot lies at the foot, so a spike that starts with a height of 0 grows out of the ground.
  return cutOut(100, 148, [50, 142], () =>
    [
      `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="8" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/>`,
      `<path d="M8 140L22 52L30 140ZM34 140L52 6L54 140ZM66 140L78 40L80 140Z" fill="${light}"/><path d="M50 24L52 6L54 100Z" fill="#fff"/>`,
    ].join(''),
  );
}

/**
 * Veil, wind and snow come first; the spikes follow from 0.55 on and shrink together in the last
 * 0.3 seconds, however late each one grew.
 */
function blizzard(): Figure {
  const length = 1.8;
  return whole(
    {
      veil: glow('blue', 320),
      wind: streak('blue', 300, 14),
      spike: spike(),
      flake: flake(44),
      puff: effects.puff(),
    },
    {
      length,
      sprites: [
        ...several(2, (share) =>
          sprite(
            'veil',
            [0, { x: -300 + 1200 * share, y: -60, size: [3.4, 2.2], alpha: 0 }],
            [0.4, { alpha: 0.8 }],
            [1.3, { alpha: 0.7 }],
            [length, { alpha: 0 }],
          ),
        ),
        ...several(10, (share, index) => {
          const start = 0.11 * ((index * 3) % 10);
          // The tilt follows the path: 1520 across and 380 down is a slope of about 14 degrees, so
          // a change to either distance calls for another turn.
          return sprite(
            'wind',
            [start, { x: -760, y: 300 - 520 * share, turn: -14 }],
            [start + 0.6, { x: 760, y: 300 - 520 * share - 380 }],
          );
        }),
        ...several(26, (share, index) => {
          // The 11 shares no factor with 26, so each flake has its own start, the latest at 0.875,
          // and is across by 1.725. The 197 spreads the heights likewise, between -139 and 380:
          // index 1 starts at 0.385 from a height of 183.
          const start = 0.035 * ((index * 11) % 26);
          const y = 380 - ((index * 197) % 520);
          return sprite(
            'flake',
            [start, { x: -560 + 420 * (share % 0.5), y, size: 0.6 + 0.05 * (index % 9), turn: 0 }],
            [start + 0.85, { x: 260 + 560 * (share % 0.5), y: y - 330, turn: 220 }],
          );
        }),
        ...several(10, (share, index) => {
          // Ten different starts from 0.55 to 1; the last spike stands at 1.16, well before the
          // shrinking at 1.5. A start moved beyond 1.34 would put the moments out of order.
          const start = 0.55 + 0.05 * ((index * 3) % 10);
          // Odd ones stand at -151 and even ones at -191, which gives two rows.
          const [x, y] = [-430 + 950 * share, lane - 10 + (index % 2 ? 24 : -16)];
          return sprite(
            'spike',
            [start, { x, y, size: [0.7, 0], ease: 'beyond' }],
            [start + 0.16, { size: [0.95, 1] }],
            [length - 0.3, { size: [0.95, 0.98] }],
            [length, { size: [0.8, 0.6], alpha: 0 }],
          );
        }),
      ],
    },
  );
}

/** Rays that fall from the upper left. */
function rays(): Drawing {
  // A narrow triangle with its tip at the origin, pointing down; a negative turn swings it to the
  // right. The gradient is measured from that same tip, so all the rays fade at the same distance.
  const ray = (turn: number, width: number) =>
    `<path transform="rotate(${turn})" d="M0 0L${-width} 700H${width}Z" fill="url(#ray)"/>`;
  return cutOut(620, 620, [20, 20], () =>
    [
      `<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="640"><stop stop-color="#fff" stop-opacity=".95"/><stop offset=".5" stop-color="${tones.gold.light}" stop-opacity=".7"/><stop offset="1" stop-color="${tones.gold.main}" stop-opacity="0"/></radialGradient>`,
      '<g transform="translate(20 20)">',
      ...[-10, -25, -40, -56, -72].map((turn, index) => ray(turn, index % 2 ? 34 : 56)),
      '</g>',
    ].join(''),
  );
}

/**
 * The rays hang from the upper left corner of the screen, -480 and 320, and swing about it, since
 * their pivot is the point where they meet.
 */
function lightFromAbove(): Figure {
  const length = 1.6;
  return whole(
    {
      rays: rays(),
      glow: glow('gold', 260),
      feather: motifCutOut('feather', 40, { pivot: [0.5, 0.5] }),
      spark: bit('spark', 'gold', 36),
    },
    {
      length,
      sprites: [
        sprite(
          'rays',
          [0, { x: -480, y: 320, size: 0.6, alpha: 0, turn: -10 }],
          [0.3, { size: 1.1, alpha: 1 }],
          [1.2, { turn: 6 }],
          [length, { alpha: 0 }],
        ),
        sprite(
          'glow',
          [0.1, { x: -200, y: lane + 40, size: [0.5, 0.3], alpha: 0 }],
          [0.45, { size: [2.2, 0.9], alpha: 1 }],
          [1.2, { size: [2.4, 1] }],
          [length, { alpha: 0 }],
        ),
        ...several(8, (share, index) => {
          // Eight different starts from 0 to 0.7, so the last feather is gone at 1.55. The cap on
          // its final moment keeps that within the length of 1.6.
          const start = 0.1 * ((index * 3) % 8);
          const x = -440 + 520 * share;
          return sprite(
            'feather',
            [start, { x, y: 300, turn: 0, ease: 'smooth' }],
            [start + 0.3, { x: x + 40, y: 170, turn: 40, ease: 'smooth' }],
            [start + 0.6, { x: x + 6, y: 20, turn: -20, ease: 'smooth' }],
            [Math.min(length, start + 0.85), { x: x + 40, y: -90, turn: 30, alpha: 0 }],
          );
        }),
        ...several(9, (share, index) => {
          // Nine different starts from 0.3 to 0.94; the last spark fades at 1.49.
          const start = 0.3 + 0.08 * ((index * 4) % 9);
          return sprite(
            'spark',
            [start, { x: -420 + 460 * share, y: lane, size: 0.4 }],
            [start + 0.25, { y: lane + 80, size: 1, turn: 90 }],
            [start + 0.55, { y: lane + 170, size: 0.3, alpha: 0 }],
          );
        }),
      ],
    },
  );
}
