/*
 * Draws the adventure boards: tiles, the land under them, the sky, dice and signs. A tile is a
 * coloured stone with a motif standing on it; a land is built from separate pictures of soil,
 * grass and growing things, which share one scheme of sizes so that they can be laid over each
 * other. pictures() gathers these under copyGrid/ and the signs of the places under Copy/.
 * tileStone, dieFace and tumblingDie are exported as bare markup, without the size of a picture.
 */
import type { tileKinds } from '../../tables/GridInfoData';
import { blend, box, cream, ink, slab, sticker, type Tone, tones } from './look';
import {
  bush,
  cactus,
  chance,
  cloud,
  flower,
  grass,
  mushroom,
  pine,
  type Shades,
  stone,
  tree,
} from './nature';
import { type Picture, type Pictures, picture } from './picture';

/*
 * The adventure boards: islands over a sea of clouds, with a stone for each tile. The board is seen at a slant, so all
 * that stands on it is drawn a little taller than it is to look.
 */

/** What a tile means for the player, by the colour of its stone. */
const { parchment, green, blue, red, purple, gold, orange } = tones;

/**
 * The keys are tied to the table of tile kinds, so a kind without a drawing fails the type check.
 * The table is imported as a type only and is not loaded for this.
 */
const tileDrawings: Record<keyof typeof tileKinds, readonly [motif: string, stone: Tone]> = {
  101: ['strawberry', parchment],
  102: ['wrapped-gift', gold],
  104: ['moai', blue],
  105: ['backpack', orange],
  106: ['cyclone', purple],
  108: ['paw-prints', red],
  109: ['ogre', red],
  110: ['dragon-face', red],
  111: ['ninja', red],
  112: ['cowboy-hat-face', green],
  114: ['fountain', blue],
  115: ['phoenix-bird', gold],
  116: ['camping', green],
  118: ['boxing-glove', green],
  119: ['deciduous-tree', green],
  122: ['game-die', gold],
  124: ['hammer', gold],
  125: ['rainbow', blue],
  126: ['leaf-fluttering-in-wind', green],
  127: ['world-map', orange],
  201: ['sun-with-face', gold],
  202: ['dumpling', orange],
  203: ['backpack', parchment],
  204: ['fog', purple],
  205: ['coin', blue],
  206: ['mouse-trap', purple],
  207: ['footprints', parchment],
};

/** How much taller upright things are drawn. */
const UPRIGHT = 1.2;

const WIDTH = 112;
/**
 * The stone needs the lowest 108 units: its outline starts 8 below TOP and is 100 high, so 28 + 8
 * + 100 ends exactly at 136. The 28 above it are left for what stands on it.
 */
const HEIGHT = 136;
/** The stone lies at the lower edge. */
const TOP = HEIGHT - 108;

/**
 * The lower pair of boxes is the side of the stone, the upper pair its top. The top ends at TOP +
 * 98 and the side at TOP + 105, so 7 units of the dark colour stay visible as thickness.
 */
export function tileStone({ light, main, dark, line }: Tone): string {
  const [definition, face] = blend(light, main);
  return (
    definition +
    box(4, TOP + 8, 104, 100, 26, `fill="${line}" opacity=".9"`) +
    box(7, TOP + 10, 98, 95, 23, `fill="${dark}"`) +
    box(4, TOP, 104, 98, 26, `fill="${line}"`) +
    box(7, TOP + 3, 98, 92, 23, `fill="${face}"`) +
    box(17, TOP + 13, 78, 72, 16, `fill="${dark}" opacity=".22"`) +
    `<path d="M20 ${TOP + 9}H74" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".5"/>`
  );
}

/** A thing that stands in the middle of the stone. */
function standing(motif: string, size = 62): string {
  // The motif ends 4 units below the middle of its shadow and grows upwards from there. At size 62
  // it is 74.4 high and reaches from 27.6 to 102; a size above 85 would pass the upper edge of the
  // picture.
  const foot = TOP + 70;
  return (
    `<ellipse cx="56" cy="${foot}" rx="30" ry="11" fill="#2b1206" opacity=".28"/>` +
    `<g transform="translate(${56 - size / 2} ${foot + 4 - size * UPRIGHT}) scale(1 ${UPRIGHT})">${sticker(motif, 0, 0, size, ink, 2.6)}</g>`
  );
}

/**
 * Here stone is the tone of the tile and hides the imported function of the same name, which draws
 * a rock.
 */
function tile(motif: string, stone: Tone): Picture {
  return picture(WIDTH, HEIGHT, () => tileStone(stone) + standing(motif));
}

// The land below the tiles

interface Land {
  /**
   * The dark colour covers the whole meadow; the light one is used for the faint spots on it.
   */
  grass: readonly [light: string, dark: string];
  soil: readonly [light: string, dark: string];
  tuft: string;
  /** Taller things first. */
  grows: readonly ((x: number, y: number) => string)[];
}

/**
 * Shades run from light to dark.
 */
const snowy: Shades = ['#ffffff', '#a6d3e3', '#5f9db8'];
const burnt: Shades = ['#a983ab', '#6c4c7c', '#3f2b52'];
const glowing: Shades = ['#d6fff0', '#4fd0b4', '#23808a'];
const dry: Shades = ['#cfe08a', '#7da645', '#4b6f2c'];

/**
 * The order counts: the first land gets the keys under copyGrid/land/1, and its index also sets
 * the seeds of its meadows. A new land belongs at the end, or the later ones change their numbers
 * and their looks.
 */
const lands: readonly Land[] = [
  {
    grass: ['#c3ec6e', '#7cc843'],
    soil: ['#c08a52', '#6f4524'],
    tuft: '#4f9e35',
    grows: [
      (x, y) => tree(x, y, 0.62),
      (x, y) => bush(x, y, 0.5),
      (x, y) => flower(x - 12, y - 16, 1.1, '#ff8fb1') + flower(x + 14, y - 8, 0.9, '#fff'),
      (x, y) => stone(x, y, 0.5),
    ],
  },
  {
    grass: ['#ffe2a0', '#efb45f'],
    soil: ['#d08a4c', '#8a4a24'],
    tuft: '#c28a3c',
    grows: [
      (x, y) => cactus(x, y, 0.85, dry),
      (x, y) => stone(x, y, 0.56, ['#f6d2a4', '#d19a66', '#94613a']),
      (x, y) => bush(x, y, 0.42, dry),
      (x, y) => flower(x, y - 14, 1.1, '#ff9f2c'),
    ],
  },
  {
    grass: ['#ffffff', '#c8def2'],
    soil: ['#a8c4dc', '#5d7d9c'],
    tuft: '#9cc3dc',
    grows: [
      (x, y) => pine(x, y, 0.56, snowy),
      (x, y) => stone(x, y, 0.5, ['#eef7ff', '#a8c6de', '#6888a8']),
      (x, y) => bush(x, y, 0.42, snowy),
      (x, y) => stone(x, y, 0.36, ['#eef7ff', '#a8c6de', '#6888a8']),
    ],
  },
  {
    grass: ['#b06a76', '#6f3d54'],
    soil: ['#5a3148', '#2d1628'],
    tuft: '#43263c',
    grows: [
      (x, y) => tree(x, y, 0.56, burnt),
      (x, y) => stone(x, y, 0.56, ['#ffb27a', '#7b4a58', '#43263c']),
      (x, y) => bush(x, y, 0.42, burnt),
      (x, y) => flower(x, y - 14, 1.1, '#ff7a3c'),
    ],
  },
  {
    grass: ['#6fcf9e', '#2f8674'],
    soil: ['#3f6f7c', '#1b3a4c'],
    tuft: '#1f6a5c',
    grows: [
      (x, y) => mushroom(x, y, 0.72, glowing),
      (x, y) => bush(x, y, 0.46, ['#9be8b8', '#3a9a78', '#1f5f5c']),
      (x, y) => mushroom(x, y, 0.42, ['#ffd9f5', '#d47ad0', '#7a3f94']),
      (x, y) => flower(x, y - 14, 1.1, '#8ef0ff'),
    ],
  },
];

const SIDE = 230;

/** A piece of land with soft corners. Pieces that overlap look like one. */
function piece(grown: number, fill: string): string {
  // The corner radius grows with the reach, so a larger piece shows an even rim around a smaller
  // one. With grown 0 the land spans 23 to 207, with 7 it spans 16 to 214.
  const reach = 92 + grown;
  return box(SIDE / 2 - reach, SIDE / 2 - reach, 2 * reach, 2 * reach, 64 + grown, fill);
}

function meadow({ grass: [light, dark], tuft }: Land, seed: number): string {
  // Tufts and spots take their numbers from one sequence, tufts first, although the spots are
  // painted below them. Changing the order or the count of the calls to next() moves whatever is
  // computed afterwards.
  const next = chance(seed);
  const tufts = Array.from({ length: 7 }, () => grass(44 + next() * 142, 60 + next() * 140, 0.55, tuft));
  const spots = Array.from(
    { length: 3 },
    () =>
      `<ellipse cx="${60 + next() * 110}" cy="${60 + next() * 110}" rx="${16 + next() * 16}" ry="${9 + next() * 8}" fill="${light}" opacity=".45"/>`,
  );
  return piece(0, `fill="${dark}"`) + spots.join('') + tufts.join('');
}

/**
 * Stretches about the line y = 150, which stays in place: the shift is -30, and 150 * 1.2 - 30 is
 * 150 again. A foot at 146 moves by less than one unit, while the height above it grows by a
 * fifth.
 */
function upright(draw: string): string {
  return `<g transform="translate(0 ${150 * (1 - UPRIGHT)}) scale(1 ${UPRIGHT})">${draw}</g>`;
}

function landPictures(): Pictures {
  // One shore serves all lands. It reaches 7 units beyond the grass and 6 beyond the soil, which
  // leaves a dark edge around them.
  const found: Pictures = { 'copyGrid/land/shore': picture(SIDE, SIDE, () => piece(7, `fill="${ink}"`)) };
  for (const [index, land] of lands.entries()) {
    const path = `copyGrid/land/${index + 1}`;
    const [light, dark] = land.soil;
    found[`${path}/soil`] = picture(SIDE, SIDE, () => {
      const [definition, fill] = blend(light, dark);
      return definition + piece(1, `fill="${fill}"`);
    });
    // Three meadows for each land, with seeds that do not meet: the first land uses 1 to 3, the
    // second 6 to 8, the fifth 21 to 23. The step of 5 leaves room for two more.
    for (const seed of [0, 1, 2])
      found[`${path}/grass${seed}`] = picture(SIDE, SIDE, () => meadow(land, 5 * index + seed + 1));
    // The foot is put in the middle of the picture, 10 units above its lower edge. The number in
    // the key is the place in the land's list, so reordering grows changes what a key shows.
    for (const [kind, draw] of land.grows.entries()) {
      found[`${path}/grows${kind}`] = picture(120, 156, () => upright(draw(60, 146)));
    }
  }
  return found;
}

/** Clouds as far as one can see, from above. */
function sky(): string {
  const next = chance(11);
  // The clouds go down the picture in steps of about 15 and get larger on the way, and later ones
  // cover earlier ones. Dividing by 42 rather than 46 puts the last three below the lower edge at
  // 640, so that their upper parts can still fill it.
  const clouds = Array.from({ length: 46 }, (_, i) => ({
    x: next() * 1400,
    y: (640 * i) / 42,
    size: 0.7 + next() * 0.5 + i / 46,
  }));
  return (
    '<linearGradient id="deep" x2="0" y2="1"><stop stop-color="#8fd3f7"/><stop offset=".5" stop-color="#6cb6ec"/><stop offset="1" stop-color="#4c8fd6"/></linearGradient>' +
    '<path d="M0 0H1400V640H0Z" fill="url(#deep)"/>' +
    clouds.map(({ x, y, size }) => cloud(x, y, size, '#fff', 0.34)).join('')
  );
}

// Dice

const pips: Record<number, readonly (readonly [x: number, y: number])[]> = {
  1: [[0, 0]],
  2: [
    [-1, -1],
    [1, 1],
  ],
  3: [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  4: [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  5: [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  6: [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
};

/** One face of a die in a square of 100 units. One pip is large and red. */
export function dieFace(face: number, { light, main, dark, line } = tones.parchment): string {
  const [definition, fill] = blend(light, main);
  // Takes whole numbers from 1 to 6. The exclamation mark only quiets the compiler; any other face
  // has no entry and throws here.
  const dots = pips[face]!.map(([x, y]) => {
    const [radius, colour] = face === 1 ? [15, '#e8452c'] : [9.5, ink];
    // The pips are centred on the upper side of the die, which spans 6 to 88 and so has its middle
    // at 47, not 50. For a six the columns lie at 28 and 72 and the rows at 25, 47 and 69.
    const [cx, cy] = [50 + 22 * x, 47 + 22 * y];
    return `<circle cx="${cx}" cy="${cy + 2}" r="${radius}" fill="#fff" opacity=".6"/><circle cx="${cx}" cy="${cy}" r="${radius}" fill="${colour}"/>`;
  });
  return (
    definition +
    box(3, 6, 94, 92, 22, `fill="${ink}"`) +
    box(6.5, 14, 87, 80.5, 18, `fill="${dark}"`) +
    box(6.5, 6, 87, 82, 19, `fill="${fill}" stroke="${line}" stroke-width="1"`) +
    '<path d="M22 14H62" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".8"/>' +
    dots.join('')
  );
}

/** A die in the air, of which one sees three faces. */
export function tumblingDie(top: number, left: number, right: number): string {
  // Each face is drawn flat in a square of 100 and then slanted by its matrix. The three matrices
  // meet at the corner (64, 66): it is the end of the top face, the upper right of the left one
  // and the start of the right one. The square is inset by 3, so the dark hexagon behind shows as
  // seams.
  const face = (value: number, fill: string, matrix: string) => {
    const dots = pips[value]!.map(
      ([x, y]) => `<circle cx="${50 + 25 * x}" cy="${50 + 25 * y}" r="10" fill="${ink}"/>`,
    );
    return `<g transform="matrix(${matrix})"><path d="M3 3H97V97H3Z" fill="${fill}"/>${dots.join('')}</g>`;
  };
  const { light, main, dark } = parchment;
  return (
    `<path d="M64 4L118 35V97L64 128L10 97V35Z" fill="${ink}" stroke="${ink}" stroke-width="8" stroke-linejoin="round"/>` +
    face(top, light, '.537 .31 -.537 .31 64 4') +
    face(left, main, '.537 .31 0 .62 10.300 35') +
    face(right, dark, '.537 -.31 0 .62 64 66')
  );
}

/** A die that lands on whatever face the player wants. */
function universalDie(): string {
  // The boxes repeat the measures of dieFace, so this die matches the numbered ones only as long
  // as both are changed together.
  const [definition, fill] = blend('#ffb0e0', '#8a5cf0');
  return (
    definition +
    box(3, 6, 94, 92, 22, `fill="${ink}"`) +
    box(6.5, 14, 87, 80.5, 18, 'fill="#5a2fae"') +
    box(6.5, 6, 87, 82, 19, `fill="${fill}"`) +
    '<path d="M22 14H62" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>' +
    sticker('glowing-star', 22, 18, 56)
  );
}

// Signs

/** An arrow on the ground, to the right. */
function wayArrow(): string {
  const [definition, fill] = blend(gold.light, gold.main);
  const shape = 'M10 34H46V12L92 50L46 88V66H10Z';
  // First the shape lies 6 lower in dark, as thickness, then the outlined arrow, and last the
  // plain filling, which covers the inner half of that outline.
  return (
    `${definition}<path d="${shape}" transform="translate(0 6)" fill="${ink}" stroke="${ink}" stroke-width="12" stroke-linejoin="round"/>` +
    `<path d="${shape}" fill="${gold.dark}" stroke="${ink}" stroke-width="10" stroke-linejoin="round"/><path d="${shape}" fill="${fill}"/>` +
    '<path d="M16 40H50V26" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" opacity=".7"/>'
  );
}

/** Two bare feet on their way up. */
function footprints(): string {
  const foot = (x: number, y: number, side: 1 | -1) =>
    `<g transform="translate(${x} ${y}) scale(${side} 1)"><path d="M0 0C-7-2-8-10-5-15S5-19 7-12 7 2 0 0Z"/><circle cx="-4" cy="-20" r="2.6"/><circle cx="1" cy="-21.500" r="2.300"/><circle cx="5.500" cy="-19.500" r="2"/></g>`;
  // Both feet are painted with a pale outline first and again without one. In a single pass the
  // outline of a toe would cut into the dark shape next to it.
  return `<g fill="${ink}" stroke="${cream}" stroke-width="5" stroke-linejoin="round">${foot(14, 50, 1)}${foot(30, 28, -1)}</g><g fill="${ink}">${foot(14, 50, 1)}${foot(30, 28, -1)}</g>`;
}

/** Where the adventure begins. */
function startFlag(): string {
  return (
    '<ellipse cx="34" cy="128" rx="26" ry="8" fill="#2b1206" opacity=".28"/>' +
    `<path d="M30 126V10" stroke="${ink}" stroke-width="13" stroke-linecap="round"/><path d="M30 126V10" stroke="#c07c3f" stroke-width="6" stroke-linecap="round"/>` +
    `<path d="M34 14Q56 4 74 16T108 18V62Q90 72 74 62T34 62Z" fill="#f0563f" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>` +
    `<path d="M60 24L66 36L78 37L69 45L72 56L60 50L50 56L52 45L43 37L55 36Z" fill="${cream}"/>`
  );
}

/** Arrows that run in a circle. */
function anew(): string {
  // Three quarters of a circle about (50, 50), from the top by the left and the bottom to the
  // right. The head sits at the start and points right, so the arrow reads as turning clockwise.
  const way = 'M50 22A28 28 0 1 0 78 50';
  const head = 'M50 6V38L72 22Z';
  // The head needs less stroke because it is filled. Widths 20 and 10 become 12 and 2 there, so
  // the dark edge is 5 units wide on both parts. The width has to stay above 8.
  const draw = (colour: string, width: number) =>
    `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/><path d="${head}" fill="${colour}" stroke="${colour}" stroke-width="${width - 8}" stroke-linejoin="round"/>`;
  return (
    slab(100, 100, 48, tones.clay) +
    `<g transform="translate(16 13) scale(.68)">${draw(ink, 20)}${draw(cream, 10)}</g>`
  );
}

/** What stands for the boards, after the trial's. Those from the eleventh to the twentieth look like the first ten. */
const places =
  'bullseye camping herb bridge-at-night hut mushroom rock desert-island moai crown castle snowflake gear shooting-star polar-bear rainbow mantelpiece-clock hourglass-not-done'.split(
    ' ',
  );

function place(motif: string): Picture {
  return picture(120, 120, () => slab(120, 120, 58, tones.wood) + sticker(motif, 26, 20, 68));
}

export function pictures(): Pictures {
  const found: Pictures = {
    ...landPictures(),
    'copyGrid/sky': picture(1400, 640, sky),
    'copyGrid/cloud': picture(200, 90, () => cloud(100, 60, 1.1, '#fff', 0.95)),
    'copyGrid/arrow': picture(104, 104, wayArrow),
    'copyGrid/steps': picture(44, 58, footprints),
    'copyGrid/start': picture(116, 140, startFlag),
    'copyGrid/anew': picture(100, 100, anew),
    'copyGrid/universal': picture(100, 100, universalDie),
  };
  for (const [kind, [motif, stone]] of Object.entries(tileDrawings)) {
    found[`copyGrid/${kind}`] = tile(motif, stone);
  }
  // Each round has its own face, so the function handed to picture() keeps its number even if it
  // runs after the loop.
  for (let face = 1; face <= 6; face += 1)
    found[`copyGrid/die${face}`] = picture(100, 100, () => dieFace(face));
  // Counted from 0, unlike the lands: the bullseye of the trial is Copy/place0 and the camping
  // sign Copy/place1.
  for (const [index, motif] of places.entries()) found[`Copy/place${index}`] = place(motif);
  return found;
}
