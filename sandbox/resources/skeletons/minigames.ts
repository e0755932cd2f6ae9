/*
 * Draws the moving pieces of the small games as SVG cut-outs and sets them in motion as lists of
 * sprites with timed keys. Each figure function names its drawings, then refers to them by those
 * names in one or more clips, and effectFigure turns both into a figure. Where something changes
 * its look, such as a head or a chest, one sprite ends at the moment when the next begins, in the
 * same or nearly the same pose. Loose pieces get their paths from a share and an index instead of
 * chance, so they come out the same each time.
 */
import { ink, sticker, type ToneName, tones } from '../pictures/look';
import { steamer } from '../pictures/minigames';
import { chest } from '../pictures/signs';
import { cutOut, effects, motifCutOut, outlined } from './cut-outs';
import type { Drawing, Figure } from './rig';
import { effectFigure, type Sprite, several, sprite, streaming } from './sprites';

/** What moves in the small games of the adventure, by resource path. */
export const spineFigures = () =>
  new Map([
    ['Copy/games/eater/eater', eater()],
    ['Copy/games/bun/bun', bun()],
    ['Copy/games/chest0/chest0', treasureChest('blue')],
    ['Copy/games/chest1/chest1', treasureChest('orange')],
    ['Copy/games/chest2/chest2', treasureChest('purple')],
  ]);

/**
 * A file may export figures for both formats; index.ts calls each of the two functions by its name
 * and files the results under the matching kind.
 */
export const dragonBonesFigures = () => new Map([['allBones/xiangrikuiyg/xiangrikuiyg', caughtSun()]]);

const HEAD = 256;

/** The head of a panda with another mouth, drawn in a square of 32 units. */
function head(mouth: string): Drawing {
  // The margin of 8 on both sides leaves 240 units, so the mouth is scaled by 240 / 32 = 7.5 and
  // its point (16, 21) lands at (128, 165.5). The pale ellipse goes between the sticker and the
  // new mouth, to cover the one that the sticker already has.
  const [margin, size] = [8, HEAD - 16];
  return cutOut(
    HEAD,
    HEAD,
    [HEAD / 2, HEAD - 20],
    () =>
      sticker('panda', margin, margin, size, ink, 4) +
      `<g transform="translate(${margin} ${margin}) scale(${size / 32})"><ellipse cx="16" cy="21" rx="4.6" ry="2.4" fill="#f4f4f4"/>${mouth}</g>`,
  );
}

const cheeks =
  '<g fill="#ff9f9f" opacity=".75"><ellipse cx="7.6" cy="21.5" rx="2.4" ry="1.6"/><ellipse cx="24.400" cy="21.5" rx="2.4" ry="1.6"/></g>';

/**
 * All three share the frame and the pivot of head(), so one can take the place of another without
 * a shift.
 */
const heads = {
  /** Cannot wait. */
  hungry: () =>
    head(
      `${cheeks}<path d="M12.2 19.600H19.800Q19.600 25 16 25T12.200 19.600Z" fill="#7a1f2b" stroke="#2b1a24" stroke-width=".9" stroke-linejoin="round"/><path d="M13.700 23.400Q16 21.600 18.300 23.400Q17.400 24.600 16 24.600T13.700 23.400Z" fill="#ff7f8f"/><path d="M19.200 23q.9 1.500.9 2.300a.9.900 0 0 1-1.800 0q0-.8.900-2.300z" fill="#8fdcff"/>`,
    ),
  open: () =>
    head(
      `${cheeks}<ellipse cx="16" cy="23" rx="4.600" ry="4.400" fill="#7a1f2b" stroke="#2b1a24" stroke-width=".9"/><path d="M12.600 25.200Q16 22.400 19.400 25.200Q18 27 16 27T12.600 25.200Z" fill="#ff7f8f"/>`,
    ),
  // The order matters: white bulges first, the blush on top of them, and the small mouth last. It
  // brings its own blush instead of the shared cheeks, which sit elsewhere.
  full: () =>
    head(
      '<g fill="#fff" stroke="#cfc9dd" stroke-width=".6"><ellipse cx="9.600" cy="22" rx="4.400" ry="3.800"/><ellipse cx="22.400" cy="22" rx="4.400" ry="3.800"/></g>' +
        '<g fill="#ff9f9f" opacity=".8"><ellipse cx="8.400" cy="22.400" rx="2.400" ry="1.600"/><ellipse cx="23.600" cy="22.400" rx="2.400" ry="1.600"/></g>' +
        '<path d="M14 21.600Q15 23 16 21.800Q17 23 18 21.600" fill="none" stroke="#2b1a24" stroke-width=".95" stroke-linecap="round"/>',
    ),
};

function paw(): Drawing {
  // Only the shape passed to outlined() gets the outline; the two lines between the toes are added
  // after it and so lie on top.
  return cutOut(76, 62, [38, 50], () =>
    outlined('<path fill="#4b3f80" d="M8 52C2 20 18 8 38 8s36 12 30 44z"/>', ink).concat(
      '<path d="M28 50V38M48 50V38" stroke="#2c2455" stroke-width="4" stroke-linecap="round"/>',
    ),
  );
}

function crumb(): Drawing {
  return cutOut(22, 20, [11, 10], () =>
    outlined('<path fill="#fff1d0" d="M5 9L11 4L18 8L15 15L7 16z"/>', ink),
  );
}

/** Little pieces that fly up from a place and fall, one after the other. */
function crumbs(length: number, count: number, y: number, height: number): Sprite[] {
  return several(count, (share, index) => {
    // Even pieces go left and odd ones right, at uneven distances from 50 to 139: the first four
    // get -50, 87, -124 and 71. As 37 and 90 share no factor, no distance comes twice among the
    // first 90.
    const side = (index % 2 ? 1 : -1) * (50 + ((index * 37) % 90));
    // These key times run from 0 to 1 whatever the length is, so the same path serves clips of
    // 0.36 s and 0.44 s.
    return streaming(
      'crumb',
      length,
      share,
      [0, { x: side * 0.3, y, turn: 0, alpha: 1, ease: 'slower' }],
      [0.4, { x: side, y: y + height, turn: 120, ease: 'faster' }],
      [0.9, { x: side * 1.7, y: y - 30, turn: 300 }],
      [1, { alpha: 0 }],
    );
  });
}

/** A panda behind the counter: it pounces on the bun, and then eats on and on. */
function eater(): Figure {
  // The first clip ends with the full head at y 0 and size 1, which is how the second one starts,
  // so they join without a jump. The second ends in that pose too, with the open head, and can
  // therefore be repeated.
  const [first, bite] = [1.2, 0.44];
  // Each time in down adds two keys, one at y 8 and one back at -6 after 0.1 s. The times have to
  // rise by more than 0.1 s and leave as much before the end: 0.2 and 0.6 in 1.2 s give keys at 0,
  // 0.2, 0.3, 0.6, 0.7 and 1.2.
  const paws = (length: number, ...down: number[]) =>
    [-150, 150].map((x) =>
      sprite(
        'paw',
        [0, { x, y: -6, size: 1, alpha: 1, ease: 'smooth' }],
        ...down.flatMap((time): [number, { y: number; ease: 'smooth' }][] => [
          [time, { y: 8, ease: 'smooth' }],
          [time + 0.1, { y: -6, ease: 'smooth' }],
        ]),
        [length, { y: -6 }],
      ),
    );
  return effectFigure(
    { hungry: heads.hungry(), open: heads.open(), full: heads.full(), paw: paw(), crumb: crumb() },
    {
      chibaozi: {
        length: first,
        sprites: [
          sprite(
            'hungry',
            [0, { y: 0, size: 1, ease: 'smooth' }],
            [0.22, { y: -10, size: [1.06, 0.93], ease: 'slower' }],
            [0.4, { y: 34, size: [0.95, 1.06], ease: 'hold' }],
          ),
          sprite(
            'open',
            [0.4, { y: 34, size: [0.95, 1.06], ease: 'faster' }],
            [0.6, { y: -34, size: [1.08, 0.92], ease: 'hold' }],
          ),
          sprite(
            'full',
            [0.6, { y: -34, size: [1.08, 0.92], ease: 'slower' }],
            [0.8, { y: 6, size: [0.98, 1.03], ease: 'smooth' }],
            [1, { y: -4, size: [1.03, 0.97], ease: 'smooth' }],
            [first, { y: 0, size: 1 }],
          ),
          ...paws(first, 0.2, 0.6),
          ...several(8, (share, index) => {
            // With a share of 0.5 and an odd index side is 95: the crumb leaves from x 38 as the
            // mouth snaps shut, peaks at (95, 95) and fades out at (161.5, -30).
            const side = (index % 2 ? 1 : -1) * (60 + 70 * share);
            return sprite(
              'crumb',
              [0.58, { x: side * 0.4, y: -10, size: 1, ease: 'slower' }],
              [0.8, { x: side, y: 60 + 70 * share, turn: 120, ease: 'faster' }],
              [first - 0.05, { x: side * 1.7, y: -30, turn: 300, alpha: 0 }],
            );
          }),
        ],
      },
      chibaozixuhuan: {
        length: bite,
        sprites: [
          sprite(
            'full',
            [0, { y: 0, size: 1, ease: 'smooth' }],
            [0.1, { y: 10, size: [0.97, 1.04], ease: 'smooth' }],
            [0.2, { y: 0, size: [1.04, 0.96], ease: 'hold' }],
          ),
          sprite(
            'open',
            [0.2, { y: 0, size: [1.02, 0.98], ease: 'faster' }],
            [0.32, { y: -26, size: [1.06, 0.93], ease: 'slower' }],
            [bite, { y: 0, size: 1 }],
          ),
          ...paws(bite, 0.26),
          ...crumbs(bite, 4, 0, 90),
        ],
      },
    },
    [-150, -20, 300, 260],
  );
}

const BUN = [280, 190] as const;

/** A steamed bun with its folds; a bitten one shows what is in it. */
function dough(bitten: boolean): Drawing {
  const [width, height] = BUN;
  const dome = 'M14 150C2 84 62 26 140 22S278 84 266 150C262 182 18 182 14 150Z';
  const folds = [
    'M140 30Q96 46 74 92',
    'M140 30Q120 56 116 104',
    'M140 30Q162 56 166 104',
    'M140 30Q186 46 208 92',
    'M140 30Q70 38 40 84',
    'M140 30Q212 38 242 84',
  ].join('');
  // Reaches above the top of the dome at y 22, so that it breaks the outline there instead of
  // lying on the bun like a patch.
  const bite =
    'M76 60Q66 30 96 28Q104 6 134 16Q156 2 174 20Q206 18 202 50Q216 76 190 86Q178 108 152 96Q130 112 112 94Q78 96 76 60Z';
  const inside =
    'M92 58Q88 40 106 40Q116 24 136 32Q154 22 168 36Q190 38 186 56Q192 70 176 74Q166 88 148 80Q130 90 118 78Q94 78 92 58Z';
  const filling =
    `<path d="${bite}" fill="#f3d9a6" stroke="#c99a58" stroke-width="4" stroke-linejoin="round"/><path d="${inside}" fill="#a8452a" stroke="#6e2413" stroke-width="4" stroke-linejoin="round"/>` +
    '<path d="M112 52Q122 42 134 44" stroke="#e88a5a" stroke-width="6" stroke-linecap="round" fill="none"/><g fill="#8fd14a"><circle cx="150" cy="50" r="5"/><circle cx="130" cy="66" r="4.500"/><circle cx="166" cy="62" r="4"/></g>';
  // The shading repeats the lower curve of the dome, so it ends exactly at its edge; change both
  // together. The knob is painted after the folds and hides the point where they meet.
  return cutOut(width, height, [width / 2, 168], () =>
    outlined(`<path fill="#fff6e2" d="${dome}"/>`, ink).concat(
      `<path d="M14 150C12 130 14 116 22 100C40 150 130 166 262 128Q268 140 266 150C262 182 18 182 14 150Z" fill="#ecd0a0"/>`,
      bitten
        ? filling
        : `<path d="${folds}" fill="none" stroke="#d9b67c" stroke-width="6" stroke-linecap="round"/><circle cx="140" cy="32" r="11" fill="#f3dcae" stroke="#d9b67c" stroke-width="4"/>`,
      '<path d="M40 112Q44 84 66 66" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none"/>',
    ),
  );
}

/** A huge bun in its basket: it steams, it is eaten, and it is devoured. */
function bun(): Figure {
  const basket = cutOut(340, 110, [170, 70], () => steamer(170, 98, 324, 62));
  // Beside the face of whoever eats.
  const places = [-170, 150, -140, 180];
  // One puff for each place. It fades in while it rises, and drifts outwards by 15 per cent: from
  // x -170 at y 50 to x -195.5 at y 190.
  const steam = (length: number) =>
    several(places.length, (share, index) =>
      streaming(
        'steam',
        length,
        share,
        [0, { x: places[index], y: 50, size: 0.5, alpha: 0, ease: 'even' }],
        [0.3, { y: 90, size: 0.9, alpha: 0.7 }],
        [1, { x: places[index] * 1.15, y: 190, size: 1.4, alpha: 0 }],
      ),
    );
  // The empty key changes no value; it stretches the sprite over the whole clip.
  const still = (length: number) => sprite('basket', [0, { y: 0 }], [length, {}]);
  // The bun rests at y 4 in all three clips, which keeps it in the same spot in the basket when
  // one follows another. Only baozi1 shakes the basket too, by 4 units to either side, so it has
  // its own sprite there in place of still().
  return effectFigure(
    { steam: effects.puff(), basket, whole: dough(false), bitten: dough(true), crumb: crumb() },
    {
      baozi3: {
        length: 2,
        sprites: [
          still(2),
          sprite(
            'whole',
            [0, { y: 4, size: 1, ease: 'smooth' }],
            [1, { size: [1.02, 1.05], ease: 'smooth' }],
            [2, { size: 1 }],
          ),
          ...steam(2),
        ],
      },
      baozi2: {
        length: 0.44,
        sprites: [
          still(0.44),
          sprite(
            'bitten',
            [0, { y: 4, size: 1, turn: 0, ease: 'smooth' }],
            [0.14, { turn: 2, ease: 'smooth' }],
            [0.32, { size: [1.05, 0.93], turn: -2, ease: 'smooth' }],
            [0.44, { size: 1, turn: 0 }],
          ),
          ...crumbs(0.44, 3, 90, 60),
        ],
      },
      baozi1: {
        length: 0.36,
        sprites: [
          sprite('basket', [0, { x: 0, y: 0 }], [0.09, { x: 4 }], [0.27, { x: -4 }], [0.36, { x: 0 }]),
          sprite(
            'bitten',
            [0, { x: 0, y: 4, size: [1.1, 0.88], turn: 0, ease: 'slower' }],
            [0.12, { y: 22, size: [0.95, 1.08], turn: 5, ease: 'faster' }],
            [0.26, { y: 4, size: [1.06, 0.94], turn: -4, ease: 'smooth' }],
            [0.36, { size: 1, turn: 0 }],
          ),
          ...crumbs(0.36, 9, 90, 130),
        ],
      },
    },
    [-170, -30, 340, 220],
  );
}

/** Where a sun was caught. */
function caughtSun(): Figure {
  const length = 0.45;
  return effectFigure(
    { rays: effects.aura(), star: effects.star() },
    {
      huoqu: {
        length,
        sprites: [
          sprite(
            'rays',
            [0, { size: 0.5, ease: 'slower' }],
            [0.15, { size: 0.95 }],
            [length, { size: 1.05, turn: 40, alpha: 0 }],
          ),
          ...several(8, (share) => {
            // A point on the unit circle, scaled for each key. A share of 0.25 gives (0, 1): the
            // star goes from y 20 to 82 and ends at 96 - 14 = 82, because it sinks a little while
            // it fades.
            const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
            return sprite(
              'star',
              [0, { x: 20 * x, y: 20 * y, size: 1.3, ease: 'slower' }],
              [0.3, { x: 82 * x, y: 82 * y, turn: 120 }],
              [length, { x: 96 * x, y: 96 * y - 14, size: 0.6, alpha: 0 }],
            );
          }),
        ],
      },
    },
  );
}

/** A chest that trembles, springs open and throws out what is in it. */
function treasureChest(tone: ToneName): Figure {
  const length = 1;
  // Closed and open use the same frame and pivot, so the chest stays in place when the lid springs
  // open.
  const drawing = (open: boolean) =>
    cutOut(180, 168, [90, 158], () => `<g transform="scale(2)">${chest(tones[tone], open).draw()}</g>`);
  // The moment when the closed chest gives way to the open one and everything flies out. It has to
  // come after the last tremble at 0.32 s and before 0.74 s, because the latest key that depends
  // on it lies 0.26 s further on and the clip lasts 1 s.
  const pops = 0.42;
  return effectFigure(
    {
      rays: effects.aura(),
      gem: motifCutOut('gem-stone', 34, { pivot: [0.5, 0.5] }),
      coin: motifCutOut('coin', 34, { pivot: [0.5, 0.5] }),
      closed: drawing(false),
      open: drawing(true),
      star: effects.star(),
    },
    {
      animation: {
        length,
        sprites: [
          sprite(
            'closed',
            [0, { size: 1, turn: 0, ease: 'smooth' }],
            [0.08, { turn: 5, ease: 'smooth' }],
            [0.16, { turn: -6, ease: 'smooth' }],
            [0.24, { turn: 6, ease: 'smooth' }],
            [0.32, { turn: 0, size: [1.12, 0.82], ease: 'faster' }],
            [pops, { size: [0.94, 1.1], ease: 'hold' }],
          ),
          sprite(
            'open',
            [pops, { size: [0.94, 1.14], ease: 'smooth' }],
            [pops + 0.14, { size: [1.08, 0.94], ease: 'smooth' }],
            [pops + 0.26, { size: 1 }],
            [length, {}],
          ),
          sprite(
            'rays',
            [pops, { y: 90, size: 0.5, ease: 'slower' }],
            [pops + 0.2, { size: 1.7 }],
            [length, { size: 1.9, turn: 30 }],
          ),
          ...several(10, (share, index) => {
            // Shares from 0 to 0.9 become sides from -0.9 to 0.9, evenly to the left and right.
            // The outer pieces fly lower: a side of 0.9 peaks at (81, 176) and one of 0.1 at (9,
            // 224). The sign also decides which way a piece spins.
            const side = 2 * share - 0.9;
            return sprite(
              ['gem', 'coin', 'star'][index % 3],
              [pops, { x: 30 * side, y: 100, size: 0.6, ease: 'slower' }],
              [
                pops + 0.26,
                { x: 90 * side, y: 230 - 60 * Math.abs(side), size: 1.1, turn: 90 * side, ease: 'faster' },
              ],
              [length, { x: 130 * side, y: 120, turn: 200 * side, alpha: 0.2 }],
            );
          }),
        ],
      },
    },
    [-90, 0, 180, 168],
  );
}
