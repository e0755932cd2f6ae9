/*
 * Draws the valley as four strips of SVG markup, from the far sky to the plants at the front edge.
 * The ground is the richest of them and rests on shared data: places holds the feet of the
 * buildings, and the two roads are lists of points. line() turns such a list into a curve, and
 * heightAt() finds the height of the road at some x, which the paths to the doors, the pebbles and
 * isFree() all need. Moving a building or a road point therefore also moves its paths and clears
 * the meadow there, while river, bridges and plaza have fixed numbers.
 */
import { blend, ink, sticker } from './look';
import {
  bush,
  chance,
  cloud,
  flower,
  grass,
  hills,
  hut,
  mountain,
  palm,
  pine,
  sky,
  stone,
  sun,
  tree,
  volcano,
} from './nature';
import { type Pictures, picture } from './picture';

// The valley of the tribe in layers that scroll at speeds of their own: sky and far hills, woods, the ground of the
// town, and what grows at its lower edge.

const height = 640;
/**
 * The further back a layer lies, the narrower it is, so it has less way to go while the town is
 * scrolled from end to end.
 */
const [skyWidth, woodsWidth, townWidth] = [1600, 1900, 2400];

type Point = readonly [x: number, y: number];

/** A soft line through points, with level ends. */
function line(points: readonly Point[]): string {
  // Yields an open path that begins with M, so a caller can append to it, as edge() does to close
  // its shape.
  return points
    .map(([x, y], i) => {
      if (i === 0) return `M${x} ${y}`;
      // Both control points lie half way between the neighbours, one at the old height and one at
      // the new. The curve is thus level in every point and runs on without a kink: from -40, 414
      // to 220, 398 it becomes C90 414 90 398 220 398.
      const middle = (points[i - 1][0] + x) / 2;
      return `C${middle} ${points[i - 1][1]} ${middle} ${y} ${x} ${y}`;
    })
    .join('');
}

/**
 * Draws one path several times, in the order given. Wide strokes have to come first, or they would
 * cover the narrow ones; the optional third value adds further attributes.
 */
function along(
  path: string,
  ...strokes: readonly (readonly [colour: string, width: number, more?: string])[]
) {
  return strokes
    .map(
      ([colour, width, more = '']) =>
        `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`,
    )
    .join('');
}

/** Haze that makes what lies behind it look far away. */
function haze(width: number, from: number, to: number, colour: string, opacity: number): string {
  // The id is made from the upper edge alone, so two hazes in one picture need different values
  // for from.
  const name = `haze${from}`;
  return `<linearGradient id="${name}" x2="0" y2="1"><stop stop-color="${colour}" stop-opacity="0"/><stop offset="1" stop-color="${colour}" stop-opacity="${opacity}"/></linearGradient><path d="M0 ${from}H${width}V${to}H0Z" fill="url(#${name})"/>`;
}

function farLand(): string {
  // Six circles whose radii shrink by 9, exactly the stroke width set on the group, so the bands
  // touch without gaps. Their centre is at y 420, and the hills painted later hide the lower part.
  const rainbow = ['#ff8a7a', '#ffc95e', '#fff3a0', '#9fe08a', '#8fd0ff', '#c3a6ff']
    .map((colour, i) => `<circle cx="420" cy="420" r="${330 - i * 9}" stroke="${colour}"/>`)
    .join('');
  const islands = [
    [250, 300, 1],
    [1330, 286, 0.8],
  ].map(
    ([x, y, size]) =>
      `<g transform="translate(${x} ${y}) scale(${size})"><ellipse cx="0" cy="8" rx="86" ry="7" fill="#fff" opacity=".35"/></g>`,
  );
  // From far to near. The haze has to follow the mountains and precede the hills, so that it pales
  // just the mountains. The lake lies between two rows of hills, and the nearer one can cover its
  // lower shore.
  return (
    sky(skyWidth, height, ['#2f9ce8', '#7fd0fa', '#d9f3fb', '#fff6d8']) +
    sun(1120, 118, 46, '#fff6bf') +
    `<g fill="none" stroke-width="9" opacity=".28">${rainbow}</g>` +
    cloud(150, 96, 0.9) +
    cloud(560, 62, 0.7) +
    cloud(860, 128, 0.85) +
    cloud(1400, 84, 1) +
    mountain(120, 350, 0.95, '#b4cdea') +
    mountain(400, 350, 1.25, '#a6c2e6') +
    mountain(640, 350, 0.85, '#b4cdea') +
    volcano(980, 352, 0.86, '#b0a4d8') +
    mountain(1260, 350, 0.9, '#b4cdea') +
    mountain(1500, 350, 1.2, '#a6c2e6') +
    haze(skyWidth, 210, 356, '#e9f7f2', 0.85) +
    islands.join('') +
    hills(skyWidth, height, 306, 34, 4, ['#bfe6cf', '#9fd6b4']) +
    // A lake at the foot of the mountains, in which the sky shows.
    '<path d="M560 330Q700 306 900 318T1180 326Q1120 352 900 350T560 330Z" fill="#9fe0f7"/><path d="M640 330H790M840 338H1010M930 326H1060" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7"/>' +
    hills(skyWidth, height, 340, 26, 9, ['#b2e09a', '#8fcd84'])
  );
}

/** Fields and woods on the slopes behind the town. */
function slopes(): string {
  const next = chance(31);
  // Trees stand 57 apart with up to 24 of jitter, so the row fills the whole width without clumps.
  // Each takes three values from next(), for x, y and size.
  const back = Array.from({ length: 34 }, (_, i) => {
    const [x, y, size] = [10 + i * 57 + next() * 24, 292 + next() * 16, 0.3 + next() * 0.12];
    return i % 4 === 1 ? tree(x, y, size) : pine(x, y, size, ['#9bd38a', '#58ad6a', '#3c8a5c']);
  });
  const front = Array.from({ length: 19 }, (_, i) => {
    const [x, y, size] = [10 + i * 104 + next() * 50, 326 + next() * 18, 0.4 + next() * 0.18];
    // The tests go from left to right: number 2 and number 9 become palms, but 16, which also
    // leaves 2 when divided by 7, is already taken by the first test and becomes a broad tree.
    return i % 3 === 1 ? tree(x, y, size) : i % 7 === 2 ? palm(x, y, size * 0.9) : pine(x, y, size);
  });
  const field = (x: number, y: number, colour: string) =>
    `<g transform="translate(${x} ${y})"><path d="M-96 12Q-40-22 60-18Q104-6 96 12Q0 26-96 12Z" fill="${colour}"/><path d="M-72 8Q-20-12 66-10M-60 15Q0 2 86 3" stroke="#fff" stroke-width="3" opacity=".35" fill="none"/></g>`;
  // Each row of hills paints over the feet of what stands behind it, which is why trees, fields
  // and huts are placed between the rows.
  return (
    hills(woodsWidth, height, 282, 26, 6, ['#b6e38a', '#8ccd6c']) +
    back.join('') +
    hills(woodsWidth, height, 312, 24, 11, ['#b3e272', '#7fc656']) +
    field(420, 322, '#f2d46c') +
    field(1190, 318, '#e9a6c8') +
    field(1660, 326, '#f2d46c') +
    hut(690, 330, 0.24) +
    hut(742, 336, 0.3) +
    hut(1450, 328, 0.26) +
    front.join('') +
    hills(woodsWidth, height, 352, 14, 15, ['#a6da62', '#74bd45'])
  );
}

/** Where the buildings stand, by their number: the middle of their lower edge, from the upper left corner. */
const places: Readonly<Record<number, Point>> = {
  3: [112, 356],
  6: [322, 344],
  5: [536, 355],
  11: [812, 347],
  2: [1002, 357],
  1: [1200, 352],
  8: [1404, 356],
  10: [1624, 346],
  16: [1842, 357],
  18: [2058, 346],
  17: [2284, 355],
  9: [150, 496],
  14: [398, 486],
  13: [640, 500],
  12: [968, 490],
  4: [1432, 491],
  15: [1690, 500],
  7: [1948, 486],
  19: [2218, 495],
};

/**
 * The x values must rise, and they reach from -40 to 2440, past both edges of the town, so that
 * heightAt() finds two neighbours for any x in the picture. The point 716, 408 is also where
 * ground() lays the upper bridge.
 */
const upperRoad: readonly Point[] = [
  [-40, 414],
  [220, 398],
  [450, 414],
  [716, 408],
  [940, 396],
  [1200, 414],
  [1480, 396],
  [1740, 416],
  [1960, 398],
  [2200, 412],
  [2440, 396],
];

/**
 * Follows the same rules as the upper road; the lower bridge lies on its point 836, 552.
 */
const lowerRoad: readonly Point[] = [
  [-40, 546],
  [260, 562],
  [540, 548],
  [836, 552],
  [1080, 564],
  [1330, 548],
  [1600, 562],
  [1840, 546],
  [2100, 562],
  [2440, 548],
];

/** Small steps in the meadow, with earth below their edge. */
function ledges(): string {
  const next = chance(12);
  // Left end, height and length of each step.
  return [
    [20, 446, 220],
    [300, 440, 250],
    [800, 446, 210],
    [1360, 452, 190],
    [1560, 440, 230],
    [1880, 448, 240],
    [2170, 440, 260],
  ]
    .map(([x, y, wide]) => {
      // The grassy edge, a wavy line that ends 2 lower than it began. It is kept apart because it
      // is used twice, as the top of the earth and as the line of grass over it.
      const top = `M${x} ${y}C${x + wide * 0.2} ${y - 12} ${x + wide * 0.4} ${y + 5} ${x + wide * 0.55} ${y - 2}S${x + wide * 0.85} ${y - 10} ${x + wide} ${y + 2}`;
      // About one stone for every 26 of length, set 24 apart: a step of 220 gets 8. They are drawn
      // over the earth and under the grass.
      const stones = Array.from({ length: Math.round(wide / 26) }, (_, i) => {
        const at = x + 22 + i * 24 + next() * 8;
        return `<rect x="${at.toFixed()}" y="${(y + 3 + next() * 5).toFixed()}" width="${(9 + next() * 8).toFixed()}" height="5" rx="2.5"/>`;
      });
      return (
        `<path d="${top}Q${x + wide * 0.8} ${y + 18} ${x + wide * 0.5} ${y + 18}T${x} ${y}Z" fill="#b98450"/><g fill="#98683a" opacity=".8">${stones.join('')}</g>` +
        along(top, ['#7fc23f', 9], ['#cdf383', 3])
      );
    })
    .join('');
}

function river(): string {
  // Two closed shapes, the upper ending at y 440 and the lower starting at 462. The waterfall is
  // painted from 438 to 466 and so covers the gap and both edges.
  const shape =
    'M716 322Q652 346 676 386T692 440L756 440Q752 410 736 384T722 322ZM692 462Q704 490 766 512T764 640H896Q876 590 886 540T806 482T756 462Z';
  const [definition, water] = blend('#8fe3fa', '#2f9fe0');
  const fall =
    '<path d="M690 438H756V466H690Z" fill="#c7f2ff"/><path d="M698 440V464M710 438V466M722 440V464M734 438V466M746 440V464" stroke="#fff" stroke-width="5" stroke-linecap="round"/>' +
    '<ellipse cx="723" cy="470" rx="44" ry="9" fill="#fff" opacity=".85"/><ellipse cx="700" cy="476" rx="20" ry="6" fill="#fff" opacity=".6"/><ellipse cx="752" cy="477" rx="22" ry="6" fill="#fff" opacity=".6"/>';
  const ripples =
    '<path d="M684 350Q692 355 700 350M690 376Q702 383 714 376M706 408Q718 414 730 408M748 496Q764 504 780 496M806 524Q824 534 842 524M800 584Q820 594 842 584M820 612Q842 622 866 612M790 556Q806 563 822 556" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".65"/>';
  // The banks are the same shape with strokes of 22 and 9 beneath the water. Half of a stroke lies
  // outside, so sand shows up to 11 and darker earth up to 4.5 from the water.
  return (
    `${definition}<path d="${shape}" fill="#d9b576" stroke="#d9b576" stroke-width="22" stroke-linejoin="round"/><path d="${shape}" fill="#b98d4e" stroke="#b98d4e" stroke-width="9" stroke-linejoin="round"/>` +
    `<path d="${shape}" fill="${water}"/>${fall}${ripples}`
  );
}

/** A bridge of planks with rails of rope. */
function bridge(x: number, y: number, long: number): string {
  // As many planks as fit at 13 each, rounded: 9 for a length of 112 and 12 for 150.
  const planks = Array.from({ length: Math.round(long / 13) }, (_, i) => {
    const at = -long / 2 + i * 13;
    // A parabola that lifts the planks by nearly 9 in the middle and hardly at all at the ends;
    // the 6 moves from the left edge of a plank to about its middle. With a length of 150 the
    // first plank rises 9 * (1 - 0.92 ** 2), about 1.4.
    const bow = 9 * (1 - ((2 * (at + 6)) / long) ** 2);
    return `<rect x="${at}" y="${-24 - bow}" width="11" height="46" rx="3" fill="${i % 2 ? '#c98d56' : '#dba268'}" stroke="${ink}" stroke-width="2.5"/>`;
  });
  const post = (at: number, up: number) =>
    `<rect x="${at - 5}" y="${up - 30}" width="10" height="38" rx="4" fill="#a5683a" stroke="${ink}" stroke-width="3"/>`;
  // A quadratic curve goes half way towards its control point, so the rope rises 6 in the middle,
  // in keeping with the bow of the planks.
  const rope = (up: number) =>
    along(`M${-long / 2} ${up - 22}Q0 ${up - 34} ${long / 2} ${up - 22}`, [ink, 7], ['#e0b96f', 3.5]);
  const half = long / 2;
  // The far rail comes before the planks and the near one after them, which makes the bridge look
  // as if one could walk between the two.
  return `<g transform="translate(${x} ${y})">${post(-half, -20) + post(half, -20) + rope(-20)}${planks.join('')}${rope(24) + post(-half, 24) + post(half, 24)}</g>`;
}

/** The height of a road where it passes below a place. */
function heightAt(road: readonly Point[], x: number): number {
  // Finds the first point to the right of x. Outside the road, that is left of its first point or
  // from its last one on, there is no pair of neighbours and the next line throws.
  const to = road.findIndex(([end]) => end > x);
  const [[x1, y1], [x2, y2]] = [road[to - 1], road[to]];
  // The share of the way between the two points, eased so that it is level at both ends like the
  // curve of line(). It meets that curve in the points and half way between them and comes close
  // elsewhere: at x 90 on the upper road the share is 0.5 and the height 406.
  const share = (x - x1) / (x2 - x1);
  return y1 + (y2 - y1) * share * share * (3 - 2 * share);
}

/** Winding roads with a way to every door. */
function roads(): string {
  // Object.values lists whole-number keys in ascending order, not as written above, so i is the
  // building's number less one.
  const doors = Object.values(places).map(([x, y], i) => {
    // The two rows of buildings lie around 350 and 490; 420 separates them, and any new place must
    // keep to its side of it.
    const road = y < 420 ? upperRoad : lowerRoad;
    const side = i % 2 ? 26 : -26;
    const end = heightAt(road, x + side);
    // Leaves the door straight down and bends to a point 26 beside it on the road. Building 1 at
    // 1200, 352 meets the road at x 1174 and a height of about 413.5, with the bend at about
    // 386.7.
    return `M${x} ${y}Q${x} ${(y + end) / 2 + 4} ${x + side} ${end}`;
  });
  // Links between the two roads. Their ends are plain numbers, so they have to be adjusted by hand
  // when a road moves.
  const between = [
    'M1200 400V556',
    'M1760 412Q1836 440 1822 490T1800 548',
    'M262 402Q286 440 270 490T290 560',
  ];
  const ways: [path: string, width: number][] = [
    [line(upperRoad), 26],
    [line(lowerRoad), 34],
    ...doors.map((path, i): [string, number] => [path, i < 11 ? 20 : 24]),
    ...between.map((path): [string, number] => [path, 26]),
  ];
  // Paints all ways, doorsteps and the plaza in one colour, widened by more. The whole net is
  // drawn once per colour, widest first, because a way with its edge drawn singly would put that
  // edge across the ways it meets.
  const layer = (colour: string, more: number) =>
    ways.map(([path, width]) => along(path, [colour, width + more])).join('') +
    Object.values(places)
      .map(([x, y]) => {
        const half = (y < 420 ? 66 : 84) + more;
        return `<ellipse cx="${x}" cy="${y - 2}" rx="${half}" ry="${half * 0.17 + more / 3}" fill="${colour}"/>`;
      })
      .join('') +
    `<ellipse cx="1200" cy="476" rx="${112 + more}" ry="${38 + more}" fill="${colour}"/>`;
  const next = chance(77);
  const pebbles = Array.from({ length: 200 }, (_, i) => {
    const x = next() * townWidth;
    // Odd pebbles go to the upper road, even ones to the lower, at most 10 from its middle. Half
    // the width of the narrower road is 13, so they stay on it.
    const y = heightAt(i % 2 ? upperRoad : lowerRoad, x) + (next() - 0.5) * 20;
    return `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${(2 + next() * 4).toFixed(1)}" ry="${(1.5 + next() * 1.5).toFixed(1)}"/>`;
  });
  return (
    layer('#8fb64a', 13) +
    layer('#cfa062', 6) +
    layer('#f0d8a2', 0) +
    `<g fill="#c99f63" opacity=".6">${pebbles.join('')}</g>` +
    '<ellipse cx="1200" cy="476" rx="88" ry="27" fill="none" stroke="#d3ab6c" stroke-width="5" stroke-dasharray="26 9"/>'
  );
}

/** Lighter and darker places in the grass. */
function patches(): string {
  const next = chance(5);
  return Array.from({ length: 60 }, (_, i) => {
    // Patches may fall anywhere from y 330 to 630, even under roads and river, because ground()
    // paints those afterwards.
    const [x, y] = [next() * townWidth, 330 + next() * 300];
    const size = 40 + next() * 90;
    return `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${size.toFixed()}" ry="${(size * 0.22).toFixed()}" fill="${i % 2 ? '#d6f58a' : '#4f9e35'}" opacity="${i % 2 ? 0.34 : 0.16}"/>`;
  }).join('');
}

/**
 * Tells whether a plant may stand here without covering a building's foot, a road, the river or
 * the plaza. It asks heightAt(), so x has to lie within the roads' range.
 */
function isFree(x: number, y: number): boolean {
  const onPlace = Object.values(places).some(([at, row]) => Math.abs(x - at) < 96 && Math.abs(y - row) < 22);
  const onRoad = [upperRoad, lowerRoad].some((road) => Math.abs(y - heightAt(road, x)) < 28);
  // A plain band instead of the river's true outline: it is wider than the water with its banks
  // and keeps some dry meadow bare as well.
  const inRiver = x > 640 && x < 920;
  const onPlaza = Math.abs(x - 1200) < 140 && y < 556;
  return !onPlace && !onRoad && !inRiver && !onPlaza;
}

/** Tufts, flowers and mushrooms wherever nothing else is. */
function meadow(): string {
  const next = chance(9);
  const colours = ['#ff8fb1', '#fff', '#ffcb3a', '#c79bff', '#ff7a5c'];
  // These are tries, not results: those on taken ground are dropped below. The name hides the
  // places of the buildings in here, while isFree() still reads the outer ones.
  const places = Array.from({ length: 700 }, (): Point => [next() * townWidth, 326 + next() * 306]);
  // Sorting by height makes nearer plants paint over those behind them. The index in the last step
  // counts after filter and sort, so a change to a road or a building can also change which kind
  // grows where.
  return places
    .filter(([x, y]) => isFree(x, y))
    .sort((a, b) => a[1] - b[1])
    .map(([x, y], i) => {
      // Plants grow with nearness, from about 0.34 at y 326 to about 0.79 at y 632.
      const size = 0.3 + ((y - 300) / 340) * 0.5;
      // A sticker is placed by its upper left corner, so half its width is taken off x and most of
      // its height off y to set the foot on the point.
      if (i % 19 === 7) return sticker('mushroom', x - 14 * size, y - 26 * size, 28 * size, '#5b2316', 1.5);
      return i % 5 < 3 ? grass(x, y, size, '#5fae3a') : flower(x, y, size, colours[i % 5]);
    })
    .join('');
}

function fence(x: number, y: number, posts: number): string {
  // Posts stand 34 apart and the rails end at the last one: 4 posts give a length of 102. The
  // rails come first, so that the posts stand before them.
  const across = (posts - 1) * 34;
  const post = (i: number) =>
    `<path d="M${i * 34 - 5} 4V-26L${i * 34} -33L${i * 34 + 5} -26V4Z" fill="#c98d56" stroke="${ink}" stroke-width="2.5" stroke-linejoin="round"/>`;
  return `<g transform="translate(${x} ${y})">${along(`M0-18H${across}M0-6H${across}`, [ink, 8], ['#a5683a', 4])}${Array.from({ length: posts }, (_, i) => post(i)).join('')}</g>`;
}

function torch(x: number, y: number): string {
  // x and y mark the foot. The group opened here is closed in the second string, so the two belong
  // together.
  return (
    `<g transform="translate(${x} ${y})"><circle cy="-50" r="34" fill="#ffd76a" opacity=".25"/><rect x="-5" y="-38" width="10" height="42" rx="3" fill="#a5683a" stroke="${ink}" stroke-width="3"/>` +
    '<path d="M-10-38Q-16-54 0-72Q16-54 10-38Z" fill="#ff8a3c" stroke="#b3330f" stroke-width="3"/><path d="M-5-39Q-7-50 0-58Q7-50 5-39Z" fill="#fff0a0"/></g>'
  );
}

function ground(): string {
  // The wedge is painted in a blue like that of the water and looks like the notch of the leaf.
  const lily = (x: number, y: number) =>
    `<ellipse cx="${x}" cy="${y}" rx="13" ry="5.5" fill="#5fb84a" stroke="#2f7d2c" stroke-width="2"/><path d="M${x} ${y}L${x + 13} ${y - 4}L${x + 12} ${y + 3}Z" fill="#4bb6e8"/>`;
  // Patches, ledges and river lie under the roads, and the bridges must follow the roads to cover
  // them where they cross the water. The meadow comes after these and relies on isFree() to stay
  // off them.
  return (
    hills(townWidth, height, 314, 9, 17, ['#c6ec74', '#62b038']) +
    patches() +
    ledges() +
    river() +
    roads() +
    bridge(716, 408, 112) +
    bridge(836, 552, 150) +
    meadow() +
    lily(792, 606) +
    lily(858, 620) +
    sticker('duck', 806, 566, 34, ink, 2) +
    [
      [450, 378, 0.34],
      [912, 376, 0.36],
      [1730, 380, 0.34],
      [2175, 376, 0.36],
      [20, 380, 0.4],
      [1306, 466, 0.4],
      [1090, 468, 0.36],
    ]
      .map(([x, y, size]) => bush(x, y, size))
      .join('') +
    stone(640, 470, 0.34) +
    stone(792, 470, 0.28) +
    stone(1828, 470, 0.3) +
    fence(480, 616, 4) +
    fence(1250, 622, 5) +
    fence(2030, 616, 5) +
    torch(1108, 512) +
    torch(1292, 512)
  );
}

/** A strip of its own, 120 high, that lies before the buildings and the monsters that stroll there. */
const frontHeight = 120;

function edge(): string {
  const next = chance(44);
  // The plants root 14 below the strip, so the lower edge of the picture cuts through them and no
  // feet show.
  const base = frontHeight + 14;
  // 46 plants at 54 apart reach 2430, a little past the town's width, so the right end is not left
  // bare.
  const leaves = Array.from({ length: 46 }, (_, i) => {
    const x = i * 54 + next() * 30;
    const size = 0.5 + next() * 0.4;
    // In every six plants one is a bush and one a flower; the other four are tufts of grass.
    if (i % 6 === 0) return bush(x, base, size * 1.1);
    if (i % 6 === 3)
      return flower(x, base - 44 * size, size * 1.3, ['#ff8fb1', '#ffcb3a', '#fff', '#c79bff'][i % 4]);
    return grass(x, base - 8, size * 1.5, i % 2 ? '#3f9130' : '#57a53a');
  });
  // The open curve is closed along y 130, below the strip's 120, and starts and ends 40 outside
  // the picture, so none of its straight edges show.
  return `<path d="${line([
    [-40, 112],
    [260, 104],
    [640, 114],
    [1050, 103],
    [1500, 113],
    [1960, 104],
    [2440, 112],
  ])}V130H-40Z" fill="#3f8f2d"/>${leaves.join('')}`;
}

/**
 * The numbers run from near to far: 1 is the ground, 3 the sky. The strip at the front is a
 * picture of its own with the width of the ground.
 */
export function pictures(): Pictures {
  return {
    'homeScene/amphibious1': picture(townWidth, height, ground),
    'homeScene/amphibious2': picture(woodsWidth, height, slopes),
    'homeScene/amphibious3': picture(skyWidth, height, farLand),
    'home/town/front': picture(townWidth, frontHeight, edge),
  };
}
