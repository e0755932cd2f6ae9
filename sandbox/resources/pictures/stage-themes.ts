/*
 * Holds the look of every chapter's land as plain data: colours, the sun, what lies on the
 * horizon, what grows and one landmark. Helpers turn the drawing functions of other modules into
 * one common shape, taking a foot point and a size, so that the code that lays out a land needs no
 * knowledge of what it places. The scenery on the horizon is finished SVG, built once when the
 * module loads. The position in the list is the chapter's number less one, so entries can't be
 * moved freely.
 */
import {
  archRock,
  crystals,
  dragonNest,
  floatingIsle,
  igloo,
  moonGate,
  pyramid,
  stormPole,
  temple,
  treeHouse,
  waterfall,
  windmill,
  wreck,
} from './landmarks';
import { ink, sticker } from './look';
import {
  bush,
  cactus,
  cloud,
  flower,
  mountain,
  mushroom,
  palm,
  pine,
  type Shades,
  stone,
  tree,
  volcano,
} from './nature';

/**
 * The common shape of what can be placed: x is its middle and y the ground it stands on. Colours
 * and other choices must already be bound, since callers pass only these three numbers.
 */
type Draw = (x: number, y: number, size: number) => string;

/** What a land of the stage map is made of. */
export interface Theme {
  /**
   * Handed on to the sky as a whole, so the order of the colours matters. The themes here give
   * three.
   */
  sky: readonly string[];
  /**
   * There is no height, because the lands put it at 92 throughout. The x does more than place the
   * sun: above 700 it makes the chapter's card show the land from 860, otherwise from 200.
   */
  sun: readonly [x: number, radius: number, colour: string];
  /** Stands on the horizon. */
  far: string;
  /**
   * Colours the hills right at the horizon, painted over the foot of the far scenery and behind
   * the ground.
   */
  ridge: readonly [light: string, dark: string];
  /**
   * Used for the nearer hills and again for the patches on them; the dark one also colours the
   * tufts of grass, so it must stand out against the light one.
   */
  ground: readonly [light: string, dark: string];
  /** Where the ground is trodden, and the way itself with the line beside it. */
  way: readonly [main: string, edge: string];
  /** Ponds, or whatever lies in hollows here. */
  pool?: readonly [main: string, light: string, edge: string];
  /**
   * Lands go round this list try by try, so naming a kind twice makes it more common. The first
   * four also stand on the chapter's card, in this order, and a shorter list starts again from its
   * beginning.
   */
  grows: readonly Draw[];
  /**
   * Drawn at three scales: 1.45 times the size for its spot on the land, 0.8 on the card and, for
   * the first ten chapters, 0.66 on a button. Offsets inside it should therefore be multiplied by
   * size.
   */
  landmark: Draw;
}

/** The height of the horizon. */
export const horizon = 168;

/**
 * Sets five copies along the horizon at uneven distances and sizes. Their feet are at 180, which
 * is 12 below the horizon, so the ridge painted later hides the lower edge. Only drawings that
 * take a plain colour fit here; others need a call of their own, as the volcanoes have.
 */
const far = (draw: (x: number, y: number, size: number, colour: string) => string, colour: string) =>
  [
    [120, 0.62],
    [420, 0.86],
    [800, 0.55],
    [1060, 0.9],
    [1330, 0.66],
  ]
    .map(([x, size]) => draw(x, horizon + 12, size, colour))
    .join('');

/**
 * Four fixed clouds, all above the horizon at 168. They come before the mountains in the themes,
 * so the peaks cover them.
 */
const clouds = (colour = '#fff') =>
  cloud(210, 70, 0.8, colour) +
  cloud(610, 46, 0.6, colour) +
  cloud(930, 84, 0.75, colour) +
  cloud(1260, 58, 0.8, colour);

/**
 * Remainders spread the stars without chance, so they are the same in each land that has them.
 * Star 5 stands at 255 35 with a radius of 3.2. The heights stay below 150, which keeps the stars
 * above the horizon.
 */
const stars = Array.from(
  { length: 46 },
  (_, i) =>
    `<circle cx="${(i * 331) % 1400}" cy="${(i * 67) % 150}" r="${1.2 + (i % 3)}" fill="#fff" opacity=".8"/>`,
).join('');

/**
 * Binds the shades now and leaves x, y and size for later. Drawings that need no shades of their
 * own, such as tree or pine, can go into a theme without it.
 */
const grown =
  (draw: (x: number, y: number, size: number, shades: Shades) => string, ...shades: Shades): Draw =>
  (x, y, size) =>
    draw(x, y, size, shades);
/**
 * Makes a sticker stand on the ground: it is centred on x, and 6% of its height reaches below y,
 * into the shadow. With a height of 70 at size 0.5 it is 35 high, begins 17.5 to the left and 32.9
 * above y, and its shadow is 25.2 wide.
 */
const thing =
  (name: string, tall: number): Draw =>
  (x, y, size) =>
    `<ellipse cx="${x}" cy="${y}" rx="${tall * size * 0.36}" ry="${tall * size * 0.06}" fill="#000" opacity=".15"/>${sticker(name, x - (tall * size) / 2, y - tall * size * 0.94, tall * size, ink, 2.5)}`;
/**
 * Centred for three colours: at size 0.5 the flowers stand at -11, 0 and 11 from x. The middle one
 * is raised by a further 9, which does not shrink with the size. A fourth colour would go on to
 * the right.
 */
const blossom =
  (...colours: string[]): Draw =>
  (x, y, size) =>
    colours
      .map((colour, i) => flower(x + (i - 1) * 22 * size, y - 16 * size - (i % 2) * 9, size, colour))
      .join('');

/**
 * Kept by name for the first chapter's sky. The const assertion makes it a readonly tuple, as it
 * does for the pairs below, which Theme requires to have exactly two colours.
 */
const blue = ['#3fa9ec', '#9be0fb', '#f6fbe4'] as const;
const grassy = ['#b9e56a', '#63b338'] as const;
/**
 * A light main colour and a darker edge, in the order that way expects.
 */
const dusty = ['#f0d79c', '#b98f4c'] as const;

/** In the order of the chapters. */
export const themes: readonly Theme[] = [
  {
    sky: blue,
    sun: [1120, 40, '#fff3b0'],
    far: clouds() + far(mountain, '#a9c9e0'),
    ridge: ['#b4dfa0', '#8ccb78'],
    ground: grassy,
    way: dusty,
    pool: ['#5cc3ee', '#dff6ff', '#3f9130'],
    grows: [tree, bush, blossom('#ff8fb1', '#fff', '#ffcb3a'), tree, thing('sheaf-of-rice', 70), stone],
    landmark: windmill,
  },
  {
    sky: ['#4fb58f', '#a9e0b4', '#f0f8d0'],
    sun: [300, 38, '#fffbd0'],
    far: clouds('#f3fff0') + far(mountain, '#8cc5a4'),
    ridge: ['#6fb86a', '#4f9a55'],
    ground: ['#86c552', '#3f8436'],
    way: ['#d9b784', '#8a6236'],
    grows: [pine, tree, pine, grown(mushroom, '#fff0dc', '#e0714a', '#a8432a'), bush, pine],
    landmark: treeHouse,
  },
  {
    sky: ['#6b8f9a', '#b2cdb8', '#eef0c8'],
    sun: [760, 36, '#fffbe0'],
    far: clouds('#e4efe4') + far(mountain, '#8aa89c'),
    ridge: ['#87a878', '#66895f'],
    ground: ['#94ad5c', '#566f3a'],
    way: ['#c9b07a', '#7a6238'],
    pool: ['#5f9a8a', '#b9e0c8', '#465c30'],
    grows: [
      grown(mushroom, '#fbe3ff', '#b56fd0', '#7c3f98'),
      bush,
      grown(mushroom, '#fff0dc', '#e0714a', '#a8432a'),
      grown(tree, '#b5cc6a', '#7c9a44', '#566f3a'),
    ],
    // Two mushrooms make one landmark. The larger is drawn last and covers the smaller where they
    // meet. On a card, with size 0.8, they stand 52.8 to the left and 41.6 to the right of x.
    landmark: (x, y, size) =>
      mushroom(x - 66 * size, y - 4, 1.3 * size, ['#fff0dc', '#e0714a', '#a8432a']) +
      mushroom(x + 52 * size, y, 1.9 * size, ['#fbe3ff', '#b56fd0', '#7c3f98']),
  },
  {
    sky: ['#ee8f55', '#fbc98a', '#fff2d0'],
    sun: [380, 46, '#fff4c4'],
    far: clouds('#fff0dc') + far(mountain, '#d9996a'),
    ridge: ['#e3ab72', '#c98a54'],
    ground: ['#efc07f', '#b8743f'],
    way: ['#fbe6b8', '#a8693a'],
    grows: [
      grown(stone, '#f3c89a', '#d3935f', '#96592f'),
      grown(cactus, '#d7e08a', '#8fae52', '#5f7a34'),
      grown(stone, '#f3c89a', '#d3935f', '#96592f'),
      grown(bush, '#d7d07a', '#a89a4a', '#7a6a30'),
    ],
    // The wrapper is needed because archRock takes its shades as a fourth argument, while a
    // landmark is called with three.
    landmark: (x, y, size) => archRock(x, y, size, ['#f0a36a', '#d07a45', '#8f4a28']),
  },
  {
    sky: ['#f5785f', '#ffb878', '#fff0c0'],
    sun: [980, 54, '#fff6cf'],
    far: `${clouds('#ffe9d8')}<path d="M0 ${horizon - 20}H1400V${horizon + 60}H0Z" fill="#4fb0d8"/><path d="M900 ${horizon - 4}H1070M930 ${horizon + 8}H1040M300 ${horizon}H390M520 ${horizon + 8}H640" stroke="#ffeccf" stroke-width="5" stroke-linecap="round" opacity=".8"/>`,
    ridge: ['#bfe6e4', '#7cc9d8'],
    ground: ['#fbe3a8', '#dfae62'],
    way: ['#fff4d2', '#c08f4a'],
    pool: ['#5cc3e0', '#e4fbff', '#d9ab5e'],
    grows: [
      palm,
      thing('spiral-shell', 46),
      palm,
      thing('coral', 56),
      stone,
      thing('umbrella-on-ground', 80),
    ],
    landmark: wreck,
  },
  {
    sky: ['#3f9fa8', '#a0dccb', '#eefbdc'],
    sun: [520, 36, '#f6ffdc'],
    far: clouds('#effff6') + far(mountain, '#72ad98'),
    ridge: ['#58a870', '#3a8a58'],
    ground: ['#6fc04a', '#2f7d3a'],
    way: ['#d3b98a', '#7f6238'],
    pool: ['#58c0c0', '#d4fbf0', '#2a6a34'],
    grows: [palm, bush, thing('hibiscus', 52), tree, thing('potted-plant', 60), palm],
    landmark: waterfall,
  },
  {
    sky: ['#f2a24a', '#fdd68c', '#fff6d4'],
    sun: [700, 50, '#fffbe0'],
    far: far(mountain, '#e8b877'),
    ridge: ['#f3cf8a', '#e0b063'],
    ground: ['#fbdc96', '#d39a4a'],
    way: ['#fff0c4', '#b57f3a'],
    grows: [
      grown(cactus, '#d3ec8a', '#7cb04a', '#4a7d2c'),
      grown(stone, '#fbe0ae', '#d9a566', '#9a6a34'),
      thing('skull', 44),
      grown(cactus, '#d3ec8a', '#7cb04a', '#4a7d2c'),
      thing('camel', 74),
    ],
    landmark: pyramid,
  },
  {
    sky: ['#6fa5b8', '#c4dccf', '#f7f4d8'],
    sun: [260, 36, '#fffbe4'],
    far: clouds('#f6f8ee') + far(mountain, '#9ab8b0'),
    ridge: ['#a3c08f', '#7fa070'],
    ground: ['#a8c070', '#6a8a4a'],
    way: ['#e4ddc4', '#8f876c'],
    grows: [
      grown(stone, '#f0ece0', '#c4bca8', '#8a8270'),
      bush,
      thing('amphora', 52),
      tree,
      thing('moai', 74),
      grown(stone, '#f0ece0', '#c4bca8', '#8a8270'),
    ],
    landmark: temple,
  },
  {
    sky: ['#1d1a4a', '#3f3a8a', '#7a6fd0'],
    sun: [700, 30, '#b9f0ff'],
    far: `${stars}<path d="M0 0H1400V34L1340 96L1290 30L1190 120L1130 26L1010 78L930 22L800 66L720 24L600 104L520 26L400 74L320 22L210 110L140 30L60 84L0 26Z" fill="#2b2658"/>${far(mountain, '#4a438f')}`,
    ridge: ['#5c54a8', '#453d8a'],
    ground: ['#6d62b8', '#37306f'],
    way: ['#b5a9e8', '#4a3f8f'],
    pool: ['#4fd0e8', '#e0fbff', '#2c2660'],
    grows: [
      (x, y, size) => crystals(x, y, size * 0.55, ['#c4fbff', '#4fc4e8', '#2a7fb0']),
      grown(stone, '#a59bdc', '#6f64b4', '#3f3680'),
      (x, y, size) => crystals(x, y, size * 0.5, ['#ffd4f6', '#e07fd0', '#9a3f98']),
      grown(mushroom, '#dffcff', '#5fb8d8', '#2f7aa8'),
    ],
    // The same crystals grow here as small things at 0.55 and 0.5; with 1.3 the landmark is more
    // than twice as large at an equal size, and its own shades set it apart.
    landmark: (x, y, size) => crystals(x, y, 1.3 * size, ['#e9dcff', '#a57ff0', '#5f3fb8']),
  },
  {
    sky: ['#5b9be0', '#b4dcf8', '#f4fbff'],
    sun: [1080, 38, '#ffffff'],
    far: clouds() + far(mountain, '#9cb8e0'),
    ridge: ['#e3effc', '#bcd4ee'],
    ground: ['#ffffff', '#b4d0ee'],
    way: ['#d4e3f5', '#86a8d0'],
    pool: ['#9fd4f2', '#f2fcff', '#9fbfe0'],
    grows: [
      grown(pine, '#ffffff', '#7fb6c9', '#4f8aa6'),
      grown(bush, '#ffffff', '#d9e8f8', '#9db9d8'),
      grown(pine, '#ffffff', '#7fb6c9', '#4f8aa6'),
      thing('snowman-without-snow', 62),
      grown(stone, '#ffffff', '#b5c6dc', '#71869f'),
    ],
    landmark: igloo,
  },
  {
    sky: ['#3a4270', '#6f7cae', '#c9cfe4'],
    sun: [420, 30, '#eef2ff'],
    far:
      cloud(180, 72, 1.2, '#56608f') +
      cloud(560, 60, 1, '#626da0') +
      cloud(900, 78, 1.3, '#56608f') +
      cloud(1270, 66, 1.1, '#626da0') +
      far(mountain, '#6b779f'),
    ridge: ['#8c9a92', '#6a7a74'],
    ground: ['#a3ad74', '#5f6c48'],
    way: ['#d6cfa8', '#7c7450'],
    grows: [
      grown(pine, '#b4c48a', '#6f8a58', '#465f40'),
      grown(stone, '#cfd6e4', '#8b97b4', '#56607f'),
      thing('high-voltage', 44),
      grown(bush, '#b4c074', '#7f9050', '#566838'),
    ],
    landmark: stormPole,
  },
  {
    sky: ['#4a1f4a', '#b8404a', '#ffa860'],
    sun: [240, 36, '#ffe0a0'],
    far:
      volcano(1000, horizon + 16, 0.52, '#7a3f62') +
      volcano(420, horizon + 16, 0.4, '#8a4a6a') +
      far(mountain, '#8a4a6a'),
    ridge: ['#8a4a5c', '#683448'],
    ground: ['#9a5f5c', '#54303f'],
    way: ['#d69a7c', '#6f3a3c'],
    pool: ['#ff7a2c', '#ffe06a', '#3f1f2c'],
    grows: [
      grown(stone, '#a98894', '#6b4858', '#3d2434'),
      grown(pine, '#8d6a7f', '#5b3f52', '#38243a'),
      thing('fire', 52),
      grown(stone, '#a98894', '#6b4858', '#3d2434'),
    ],
    // The factor scales the drawing down before use: the 0.8 of a card becomes 0.624. On the
    // horizon the same drawing has 0.52 and 0.4, with the size given directly.
    landmark: (x, y, size) => volcano(x, y, 0.78 * size, '#6a3a58'),
  },
  {
    sky: ['#141b4a', '#3a4690', '#8a90d0'],
    sun: [1060, 40, '#fdf6cf'],
    far: stars + far(mountain, '#4a5598'),
    ridge: ['#4f6fa0', '#3a558a'],
    ground: ['#5f8fa8', '#2c4a78'],
    way: ['#c4cdec', '#56679f'],
    pool: ['#7fb0f0', '#fdf6cf', '#2a3f6c'],
    grows: [
      grown(tree, '#e4ecff', '#9fb4e0', '#5f74ac'),
      grown(mushroom, '#fffbd0', '#8fd0f0', '#4a7fb8'),
      blossom('#b9f0ff', '#e4d4ff', '#b9f0ff'),
      grown(bush, '#b9d0f0', '#6f8fc4', '#3f5a94'),
    ],
    landmark: moonGate,
  },
  {
    sky: ['#4f9ff0', '#a8daff', '#f4fcff'],
    sun: [700, 44, '#fffbd4'],
    far: `<g fill="none" stroke-width="9" opacity=".45">${['#ff8a7a', '#ffc95e', '#fff3a0', '#9fe08a', '#8fd0ff', '#c3a6ff'].map((colour, i) => `<circle cx="700" cy="330" r="${290 - i * 9}" stroke="${colour}"/>`).join('')}</g>${clouds()}`,
    ridge: ['#f6fcff', '#cfe8fb'],
    ground: ['#ffffff', '#a9d2f4'],
    way: ['#ffe9a8', '#d9a84a'],
    grows: [
      (x, y, size) => floatingIsle(x, y - 20 * size, size * 0.42, tree(0, 0, 0.8)),
      (x, y, size) => cloud(x, y - 14 * size, size * 0.7, '#fff', 1),
      (x, y, size) => floatingIsle(x, y - 20 * size, size * 0.36, flower(0, -14, 2.4, '#ff8fb1')),
      (x, y, size) => cloud(x, y - 14 * size, size * 0.56, '#fff', 1),
    ],
    // The windmill and the tree are drawn around 0 0 and handed over as finished SVG, so their own
    // numbers do not depend on size. The isle is lifted by 34 times the size, which leaves air
    // between it and the ground.
    landmark: (x, y, size) => floatingIsle(x, y - 34 * size, size, windmill(0, 4, 0.8) + tree(-66, 2, 0.5)),
  },
  {
    sky: ['#2c1f4f', '#8a3f5a', '#f0a05a'],
    sun: [1100, 46, '#ffe0a0'],
    far: volcano(330, horizon + 14, 0.5, '#5f3a62') + far(mountain, '#6f4468'),
    ridge: ['#8c6a52', '#6a4c3e'],
    ground: ['#b8945c', '#6b4a34'],
    way: ['#f0d79c', '#7f5a30'],
    grows: [
      thing('bone', 56),
      grown(stone, '#d9c2a0', '#a0805c', '#6a4c34'),
      thing('egg', 40),
      grown(tree, '#c9a86a', '#8f6f3c', '#5f4426'),
      thing('coin', 36),
    ],
    landmark: dragonNest,
  },
];
