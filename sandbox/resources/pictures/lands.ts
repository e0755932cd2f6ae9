/*
 * Paints the background of a fight as one string of SVG markup. A table holds the colours, the
 * distant scenery and the plants of each land, and `land` lays these over one another from the sky
 * to the front corners. The layout of the lane is the same for every land, while plants, tufts and
 * pebbles are scattered with numbers drawn from a single `next`.
 */
import {
  bush,
  cactus,
  chance,
  cloud,
  grass,
  hills,
  hut,
  mountain,
  mushroom,
  palm,
  pine,
  type Shades,
  sky,
  stone,
  sun,
  tree,
  volcano,
} from './nature';

/** The lands where monsters fight: a wide lane of open ground before a horizon. */
interface Land {
  sky: readonly string[];
  /**
   * Spread straight into the call of `sun`, so the order of the four values matters.
   */
  sun: readonly [x: number, y: number, radius: number, colour: string];
  /**
   * Finished markup, made once when the module loads. Its places are fixed and do not follow the
   * width given to `land`.
   */
  far: string;
  /**
   * `land` reads exactly two pairs, the farther ridge first.
   */
  ridges: readonly (readonly [light: string, dark: string])[];
  /** The lane and the ground around it. */
  lane: string;
  /**
   * Colours the nearest hills; the dark one also colours the tufts of grass.
   */
  ground: readonly [light: string, dark: string];
  /** Grows behind the lane, and at the lower corners before it. */
  grows(x: number, y: number, size: number, i: number): string;
  /**
   * Gets no height, so each land chooses how deep its own plant or stone sits.
   */
  corner(x: number, size: number): string;
}

/**
 * Shades run from light through main to dark.
 */
const snowy: Shades = ['#ffffff', '#7fb6c9', '#4f8aa6'];
const burnt: Shades = ['#8d6a8f', '#5b3f68', '#38244a'];

/**
 * The place in this list is the index callers use, and it also feeds the scattering and the hills.
 * Add new lands at the end to leave the others as they are.
 */
const lands: readonly Land[] = [
  {
    sky: ['#46b0ee', '#93dcfb', '#f6f4d0'],
    sun: [1080, 120, 46, '#fff3b0'],
    far:
      cloud(240, 90, 1) +
      cloud(700, 60, 0.8) +
      mountain(480, 330, 0.7, '#9fc6cf') +
      mountain(700, 330, 0.9, '#8fbcc9'),
    ridges: [
      ['#a9dc92', '#86c77a'],
      ['#9bd65e', '#74bd45'],
    ],
    lane: '#e9cf8f',
    ground: ['#b4e363', '#6cb63a'],
    // The test for huts must come first, since 3 and 7 are odd and would otherwise become trees.
    grows: (x, y, size, i) =>
      i % 4 === 3 ? hut(x, y, size * 0.7) : i % 2 ? tree(x, y, size) : pine(x, y, size),
    corner: (x, size) => bush(x, 650, size),
  },
  {
    sky: ['#f08a4b', '#fbc56d', '#fff0c4'],
    sun: [330, 170, 60, '#fff0b8'],
    far:
      cloud(900, 100, 0.9, '#ffe9cf') +
      mountain(960, 330, 1.1, '#d98a5c', '#f3b98a') +
      mountain(1220, 330, 0.8, '#c9774c', '#eba776'),
    ridges: [
      ['#f1bd7b', '#e29f5b'],
      ['#f5cd84', '#e7ae60'],
    ],
    lane: '#ffe3a3',
    ground: ['#f6cf84', '#d9974c'],
    // Of every three, the first is a cactus, the second a stone and the third a palm.
    grows: (x, y, size, i) =>
      i % 3 === 2
        ? palm(x, y, size)
        : i % 3
          ? stone(x, y, size, ['#f3c89a', '#d3935f', '#96592f'])
          : cactus(x, y, size, ['#cfd08a', '#a8ad62', '#7d7f45']),
    corner: (x, size) => stone(x, 640, size * 1.6, ['#f3c89a', '#d3935f', '#96592f']),
  },
  {
    sky: ['#5b86d9', '#a9cff5', '#f1f8ff'],
    sun: [700, 130, 40, '#ffffff'],
    far:
      cloud(260, 110, 1) +
      mountain(300, 330, 1.2, '#8fa9d6') +
      mountain(640, 330, 0.8, '#a4bce2') +
      mountain(1120, 330, 1.3, '#8fa9d6'),
    ridges: [
      ['#d7e8fb', '#b3cfee'],
      ['#eef6ff', '#c3daf2'],
    ],
    lane: '#dbe8f8',
    ground: ['#ffffff', '#b7d0ec'],
    grows: (x, y, size, i) =>
      i % 4 === 1 ? stone(x, y, size, ['#ffffff', '#b5c6dc', '#71869f']) : pine(x, y, size * 1.1, snowy),
    corner: (x, size) => bush(x, 652, size, ['#ffffff', '#d4e4f6', '#9db9d8']),
  },
  {
    sky: ['#3a1d4f', '#a33a4f', '#ff9a4a'],
    sun: [1060, 200, 50, '#ffd27a'],
    far: volcano(520, 360, 1.2, '#6b3a63') + volcano(1180, 360, 0.8, '#7d456c'),
    ridges: [
      ['#8a4766', '#66324f'],
      ['#774059', '#532a45'],
    ],
    lane: '#b0685a',
    ground: ['#8d4d5c', '#4a243c'],
    grows: (x, y, size, i) =>
      i % 2 ? stone(x, y, size * 1.2, ['#a9788b', '#6f4560', '#3d2238']) : pine(x, y, size, burnt),
    corner: (x, size) => stone(x, 640, size * 1.6, ['#a9788b', '#6f4560', '#3d2238']),
  },
  {
    sky: ['#14224f', '#2f4f8f', '#6fb7b0'],
    sun: [260, 130, 44, '#fdf6cf'],
    far: [120, 420, 560, 760, 940, 1180, 1330]
      .map((x, i) => `<circle cx="${x}" cy="${50 + ((i * 67) % 150)}" r="3" fill="#fff"/>`)
      .join(''),
    ridges: [
      ['#3f8f8a', '#2d6f76'],
      ['#3c9a78', '#27706a'],
    ],
    lane: '#7fc9a0',
    ground: ['#4fae84', '#1f5f5c'],
    grows: (x, y, size, i) =>
      i % 3 === 1
        ? tree(x, y, size, ['#6fd6b0', '#2f8f86', '#1d6068'])
        : mushroom(x, y, size, ['#a5e3d0', '#4f9fa0', '#2c6a7c']),
    corner: (x, size) => bush(x, 652, size, ['#6fd6b0', '#2f8f86', '#1d6068']),
  },
];

/**
 * Valid indexes run from 0 to one less than this; `land` does not check, and throws beyond them.
 */
export const landCount = lands.length;

export function land(index: number, width: number, height: number): string {
  // `sky` and `sun` get new names here because the functions of those names are called below.
  const { sky: colours, sun: light, far, ridges, lane, ground, grows, corner } = lands[index];
  // The offsets 3, 9, 15 and 21 lie six apart, so with five lands no number is used twice.
  const next = chance(index + 21);
  const behind = Array.from({ length: 11 }, (_, i) => {
    // At a width of 1400 the plants stand 134 apart, each moved by up to 35 either way, so the
    // outer ones may cross the edge slightly.
    const x = 30 + (i * (width - 60)) / 10 + (next() - 0.5) * 70;
    return grows(x, 404 + next() * 16, 0.62 + next() * 0.28, i);
  });
  // From 592 to 636, which is along and below the lower edge of the lane.
  const tufts = Array.from({ length: 26 }, () =>
    grass(next() * width, 592 + next() * 44, 0.6 + next() * 0.5, ground[1]),
  );
  // Heights from 462 to 568 keep the pebbles on the lane.
  const pebbles = Array.from({ length: 30 }, () => {
    const [x, y] = [next() * width, 462 + next() * 106];
    return `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${(6 + next() * 12).toFixed()}" ry="${(2 + next() * 3).toFixed()}"/>`;
  });
  // The order is the depth. The lane covers the feet of nothing behind it, as the plants end at
  // 420 and it starts near 440. Only its right end follows the width; the curve before it is fixed
  // up to 1225, so narrower pictures would fold it back.
  return (
    sky(width, height, colours) +
    sun(...light) +
    far +
    hills(width, height, 330, 40, index + 3, ridges[0]) +
    hills(width, height, 366, 30, index + 9, ridges[1]) +
    hills(width, height, 404, 10, index + 15, ground) +
    behind.join('') +
    `<path d="M0 446Q175 434 350 444T700 440T1050 446T${width} 440V584Q1225 594 1050 586T700 590T350 584T0 590Z" fill="${lane}"/>` +
    `<path d="M0 446Q175 434 350 444T700 440T1050 446T${width} 440V450Q1225 456 1050 456T700 450T350 454T0 456Z" fill="#fff" opacity=".3"/>` +
    `<g fill="#000" opacity=".08">${pebbles.join('')}</g>` +
    tufts.join('') +
    corner(60, 1.2) +
    corner(width - 70, 1.3)
  );
}
