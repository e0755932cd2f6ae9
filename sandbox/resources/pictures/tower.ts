/*
 * Draws the towers as SVG markup and hands them out in one table of named pictures. Small
 * functions return strings of shapes and larger ones join these from back to front, since later
 * shapes in SVG paint over earlier ones. The lists looks and lands run in the same order: land()
 * takes the steps from one and the scenery from the other, and the loop in pictures() turns every
 * look into one land and two floors. Bricks, stars and stones take their values from a next() that
 * their function gets from chance(), so the order of those calls is part of the drawing.
 */
import { floatingIsle, temple } from './landmarks';
import { blend, box, ink, slab, sticker, type Tone, tones } from './look';
import {
  bush,
  chance,
  cloud,
  flower,
  grass,
  hills,
  mountain,
  mushroom,
  palm,
  pine,
  sky,
  tree,
} from './nature';
import { type Picture, type Pictures, picture } from './picture';

// The three towers: their floors, the lands at their feet, and the sky that they reach into.

/** Where the sky of all lands ends, the one above them begins. */
const horizon = '#5cb6f0';

/**
 * What tells one tower from another in storey(); land() reads wall and trim again for the steps at
 * the foot.
 */
interface TowerLook {
  wall: Tone;
  /** Cornices, the frame of the gate, and the base. */
  trim: Tone;
  /**
   * Tone of the ribbon that sign() lays across the top of the gate.
   */
  cloth: Tone;
  /** What grows or hangs on the wall, left of the gate; it is mirrored at the right. */
  decor(isEven: boolean): string;
}

const mossy: Tone = { light: '#c9cfae', main: '#9dab85', dark: '#6f7f5f', line: '#3d4a33' };
const brick: Tone = { light: '#eab48a', main: '#d08a5f', dark: '#9c5b3c', line: '#562b19' };
/**
 * Besides being a wall, this tone is used directly by sill() for its columns and window, so a
 * change here shows in both.
 */
const marble: Tone = { light: '#ffffff', main: '#dfe9f8', dark: '#a5bbdc', line: '#4a5f8c' };

/**
 * The place in this list is the tower: entry 0 belongs to tower 1, to lands[0] and to floors 0 and
 * 1, so both lists must be reordered together. The decor functions can be named before their
 * bodies because function declarations are hoisted.
 */
const looks: readonly TowerLook[] = [
  { wall: mossy, trim: tones.wood, cloth: tones.green, decor: vine },
  { wall: brick, trim: tones.steel, cloth: tones.red, decor: arms },
  { wall: marble, trim: tones.gold, cloth: tones.blue, decor: sill },
];

/**
 * The ribbon and the mirrored decoration follow this width, but the path of the gate is written
 * around 235, half of it, and would not move along.
 */
const width = 470;
/**
 * The lower cornice is 17 high and starts at 152 - 17 = 135, so it ends flush with the floor.
 */
const height = 152;

/** A floor: a wall between two cornices, a sign for its name and room for a gate below that. */
function storey({ wall, trim, cloth, decor }: TowerLook, isEven: boolean): string {
  // blend gives back two things: the markup that defines a gradient and the value for fill that
  // refers to it. The definition has to go into the result too, or the fill would point at
  // nothing.
  const [definition, face] = blend(wall.main, wall.dark, true);
  // Even and odd floors start from 5 and 8, the same two numbers for all three towers. A brick
  // takes three values in turn, for x, y and colour, so one more call in between would change the
  // bricks after it.
  const next = chance(isEven ? 5 : 8);
  const bricks = Array.from({ length: 26 }, () => {
    // Picks one of 12 columns, 32 apart from x 40, and one of 7 rows, 16 apart from y 22: values
    // of 0.5 and 0.9 give 40 + 6 * 32 = 232 and 22 + 6 * 16 = 118. Two of the 26 bricks may land
    // on one place; being half transparent, they then just look denser.
    const [x, y] = [40 + Math.floor(next() * 12) * 32, 22 + Math.floor(next() * 7) * 16];
    return box(
      x + (y % 32 ? 12 : 0),
      y,
      26,
      11,
      4,
      `fill="${next() < 0.5 ? wall.light : wall.dark}" opacity=".5"`,
    );
  });
  // Three boxes on top of each other, outline, face and a thin light, where y is the upper edge of
  // the outline.
  const cornice = (y: number) =>
    box(4, y, width - 8, 17, 8, `fill="${trim.line}"`) +
    box(8, y + 3, width - 16, 11, 5, `fill="${trim.main}"`) +
    box(14, y + 4, width - 28, 3.5, 2, `fill="${trim.light}" opacity=".9"`);
  // Made once and drawn twice: the transform sends x to 470 - x, so the vine's window at 130 shows
  // up again at 340. What decor draws should end near x 180, where the frame of the gate begins,
  // as the frame is painted over it.
  const side = decor(isEven);
  // An opening from x 188 to 282 whose arch peaks at y 52. The path is drawn with strokes of 17, 9
  // and none; half a stroke lies outside it, so the frame reaches 8.5 and 4.5 beyond the opening.
  // The cornice and the ribbon come later and cover the threshold and the peak. Inside storey()
  // this name hides the function gate().
  const gate = 'M188 140V96A47 44 0 0 1 282 96V140Z';
  return (
    `${definition}<path d="M26 8H444V146H26Z" fill="${wall.line}"/><path d="M31 8H439V146H31Z" fill="${face}"/><path d="M31 8H58V146H31Z" fill="#fff" opacity=".22"/>` +
    `${bricks.join('')}<path d="M400 8H439V146H400Z" fill="#000" opacity=".12"/>` +
    `${side}<g transform="translate(${width} 0) scale(-1 1)">${side}</g>` +
    `<path d="${gate}" fill="${trim.line}" stroke="${trim.line}" stroke-width="17" stroke-linejoin="round"/><path d="${gate}" fill="${trim.dark}" stroke="${trim.main}" stroke-width="9" stroke-linejoin="round"/><path d="${gate}" fill="#2a1a2e"/>` +
    cornice(0) +
    cornice(height - 17) +
    sign(isEven ? 42 : 46, cloth)
  );
}

/** The ribbon that carries the name of a floor. */
function sign(y: number, { light, main, dark, line }: Tone): string {
  // Everything is drawn around 0 and then moved to the middle of the floor. The dark tails come
  // first, from 58 to 88 on either side, so that the band, which reaches to 70, laps over their
  // inner ends.
  const [definition, face] = blend(light, main);
  return (
    `${definition}<g transform="translate(${width / 2} ${y})" stroke="${line}" stroke-width="4" stroke-linejoin="round"><path d="M-88-8H-58V18H-88L-78 5Z" fill="${dark}"/><path d="M88-8H58V18H88L78 5Z" fill="${dark}"/>` +
    `<path d="M-70-15H70V13H-70Z" fill="${face}"/></g>`
  );
}

function vine(isEven: boolean): string {
  const leaves = Array.from({ length: 9 }, (_, at) => {
    // The sine lets the leaves swing up to 13 to either side of x 64 while they step down by 12,
    // from y 22 to 118. An even floor shifts the wave by 1, so the two floors of a tower do not
    // repeat each other.
    const [x, y] = [64 + 13 * Math.sin(at * 1.3 + Number(isEven)), 22 + at * 12];
    return `<ellipse cx="${x}" cy="${y}" rx="11" ry="6.500" transform="rotate(${at % 2 ? 30 : -34} ${x} ${y})" fill="${at % 3 ? '#5fae34' : '#8fd24a'}" stroke="#2f6a24" stroke-width="2.500"/>`;
  });
  // Only even floors bloom; on odd ones this stays empty and adds nothing to the markup.
  const bloom = isEven ? flower(66, 66, 1.1, '#ff9fc0') + flower(74, 104, 0.9, '#fff') : '';
  return `<path d="M64 14Q84 44 62 74T70 130" fill="none" stroke="#3d7a2a" stroke-width="5"/>${leaves.join('')}${bloom}${window(130, 84, '#ffe27a', '#5a3a1c')}`;
}

function arms(isEven: boolean): string {
  // Even floors get a red banner with swords, odd ones a blue banner with a shield. The sign on
  // the cloth is a sticker, so the mirrored half of the floor shows it reversed.
  const { light, main, line } = isEven ? tones.red : tones.blue;
  const banner = `<path d="M60 24H112V104L86 88L60 104Z" fill="${main}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/><path d="M66 28H76V88L66 94Z" fill="${light}" opacity=".7"/><path d="M52 23H120" stroke="${ink}" stroke-width="10" stroke-linecap="round"/><path d="M52 23H120" stroke="#d9a25c" stroke-width="5" stroke-linecap="round"/>`;
  return `${banner}${sticker(isEven ? 'crossed-swords' : 'shield', 70, 40, 32, ink, 2.5)}${window(150, 82, '#ffd76a', tones.steel.line)}`;
}

function sill(isEven: boolean): string {
  // A column is 22 wide around x. Those at 58 and 168 leave 69 to 157 free, and the window between
  // them, 42 wide around 113, stands exactly in the middle.
  const column = (x: number) =>
    `<path d="M${x - 11} 22H${x + 11}V132H${x - 11}Z" fill="#fff" stroke="${marble.line}" stroke-width="4"/><path d="M${x - 3} 24V130M${x + 4} 24V130" stroke="${marble.dark}" stroke-width="2.500"/>`;
  const pane = isEven ? '#8edcff' : '#ffe9a8';
  return `${column(58)}${column(168)}${window(113, 76, pane, marble.line, 21)}${isEven ? '' : sticker('star', 102, 100, 22, ink, 2)}`;
}

/**
 * An arched window with a cross, where x is its middle and half is both half its width and the
 * radius of the arch. With x 130, y 84 and the usual half of 15 it spans 115 to 145, its sill lies
 * at 108 and its peak at 84 - 6 - 15 = 63. In this module the name hides the browser's global
 * window.
 */
function window(x: number, y: number, light: string, line: string, half = 15): string {
  return (
    `<path d="M${x - half} ${y + 24}V${y - 6}A${half} ${half} 0 0 1 ${x + half} ${y - 6}V${y + 24}Z" fill="${light}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>` +
    `<path d="M${x} ${y - 20}V${y + 24}M${x - half} ${y + 4}H${x + half}" stroke="${line}" stroke-width="3"/>`
  );
}

// What stands in the gate

function gate(name: string, shade: string): Picture {
  // The name 'locked' brings bars and a lock; with any other name the bars stay away and a check
  // mark is drawn.
  return picture(84, 84, () => {
    const opening = 'M4 80V40A38 36 0 0 1 80 40V80Z';
    // Four separate strokes in one path string, which lets the two crossbars be appended to it and
    // both passes of the grille share it.
    const bars = [18, 34, 50, 66].map((x) => `M${x} 8V80`).join('');
    const grille =
      name === 'locked'
        ? `<path d="${bars}M4 34H80M4 58H80" stroke="#1b1220" stroke-width="9"/><path d="${bars}M4 34H80M4 58H80" stroke="#8d93a8" stroke-width="4.500"/>`
        : '';
    const mark =
      name === 'locked'
        ? sticker('locked', 22, 26, 40, ink, 2.5)
        : sticker('check-mark-button', 24, 28, 36, ink, 2.5);
    // The clip trims the grille to the arch: the outer bars start at y 8, while the opening at x
    // 18 begins only near y 12. The id is fixed, so two gates placed in one SVG document would
    // share it.
    return `<clipPath id="gate"><path d="${opening}"/></clipPath><path d="${opening}" fill="${shade}"/><g clip-path="url(#gate)">${grille}</g>${mark}`;
  });
}

/** The gate to go through next: light falls out of it. */
function challenge(): string {
  // The opening has the same coordinates as the one in gate(), so the three gate pictures can
  // replace each other without a jump.
  const [definition, light] = blend('#fff6c0', '#ff9f2c');
  return `${definition}<path d="M4 80V40A38 36 0 0 1 80 40V80Z" fill="${light}"/>${sticker('crossed-swords', 19, 24, 46, ink, 3)}`;
}

function roof(): string {
  // The pole is drawn down to y 58 although the roof peaks at 40, so the tiles painted after it
  // hide its foot.
  const [definition, tiles] = blend('#ff8a6a', '#b92d26');
  const rows = [70, 110, 150].map((y) => {
    // Rows of tiles widen evenly with their distance below y 20: at 70 this gives 50 / 170 * 250,
    // about 74 to either side of the middle, and at 150 about 191.
    const half = ((y - 20) / 170) * 250;
    return `<path d="M${265 - half} ${y}Q265 ${y + 26} ${265 + half} ${y}" fill="none" stroke="#7a1a1a" stroke-width="5" opacity=".55"/>`;
  });
  return (
    `${definition}<path d="M265 58V2" stroke="${ink}" stroke-width="11" stroke-linecap="round"/><path d="M265 58V4" stroke="#d9a25c" stroke-width="5" stroke-linecap="round"/><path d="M270 6Q300 0 326 12Q312 22 326 36Q300 26 270 34Z" fill="#ffcb3a" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>` +
    `<path d="M265 40Q330 130 518 178Q500 204 265 204T12 178Q200 130 265 40Z" fill="${tiles}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"/>${rows.join('')}<path d="M262 52Q216 120 60 174" stroke="#ffd0b8" stroke-width="8" fill="none" stroke-linecap="round" opacity=".7"/>`
  );
}

// Around the towers

const landWidth = 1500;
const landHeight = 720;

/** A land with the base of its tower in the middle. */
function land(tower: number): string {
  // Towers count from 1, the list from 0. The ! merely silences the type check: a number outside 1
  // to 3 finds no look and throws here.
  const { wall, trim } = looks[tower - 1]!;
  // Each step down starts 26 further left and is 52 wider, so the middle stays at 750: 455 + 590 /
  // 2 for the first, 403 + 694 / 2 for the last. They are 30 high but only 24 apart, so each laps
  // over the one above.
  const steps = [0, 1, 2].map(
    (at) =>
      box(455 - 26 * at, 620 + 24 * at, 590 + 52 * at, 30, 8, `fill="${trim.line}"`) +
      box(460 - 26 * at, 624 + 24 * at, 580 + 52 * at, 20, 6, `fill="${at % 2 ? wall.main : wall.light}"`),
  );
  // The sky is given a height of about 1029, more than the 720 of the picture. Its first colour is
  // the one that heavens() has at its lower edge; both must stay the same for the two pictures to
  // join.
  return `${sky(landWidth, landHeight / 0.7, [horizon, '#9fdcfa', '#fff3d0'])}${lands[tower - 1]!()}<ellipse cx="750" cy="696" rx="400" ry="26" fill="#000" opacity=".16"/>${steps.join('')}`;
}

/**
 * Functions instead of finished strings, so a land is drawn when land() asks for it. Within each,
 * the order runs from far to near: clouds, hills or mountains, then plants.
 */
const lands: readonly (() => string)[] = [
  () =>
    cloud(190, 150, 1.1) +
    cloud(1290, 110, 1.3) +
    hills(landWidth, landHeight, 470, 60, 4, ['#8fd0a0', '#5fa978']) +
    grove([40, 150, 270, 380, 1120, 1230, 1340, 1460], 545, 1.5, pine) +
    hills(landWidth, landHeight, 580, 30, 9, ['#a9dc4f', '#5fa832']) +
    grove([90, 330, 1190, 1410], 650, 1.7, tree) +
    mushroom(415, 676, 0.8, ['#fff0e0', '#f08a6a', '#c2452f']) +
    mushroom(1105, 680, 0.65, ['#fff0e0', '#c79bff', '#7a4bb8']) +
    grove([20, 230, 1290, 1490], 726, 1.2, bush) +
    grove([160, 300, 390, 1130, 1220, 1370], 712, 1.1, grass),
  () =>
    cloud(260, 120, 1) +
    cloud(1180, 160, 1.2) +
    mountain(230, 570, 1.5, '#c99a78', '#f3d3b0') +
    mountain(1320, 570, 1.7, '#b98665', '#f3d3b0') +
    hills(landWidth, landHeight, 540, 34, 6, ['#f6cf84', '#d9974c']) +
    tents([110, 290, 1210, 1400]) +
    grove([30, 1490], 700, 1.2, palm) +
    grove([200, 370, 1130, 1320], 708, 1, grass),
  () =>
    cloud(170, 200, 1.4) +
    cloud(1320, 150, 1.5) +
    floatingIsle(180, 420, 0.9, pine(0, 0, 0.6)) +
    floatingIsle(1330, 380, 1, '') +
    temple(1330, 372, 0.6) +
    [60, 250, 420, 1090, 1260, 1450].map((x, at) => cloud(x, 640 + (at % 3) * 26, 2.3)).join('') +
    [0, 200, 400, 600, 800, 1000, 1200, 1400].map((x) => cloud(x + 60, 730, 2.6, '#eaf6ff', 1)).join(''),
];

/**
 * Plants the same thing at several places. The unevenness comes from the index and not from
 * chance(), so adding a place at the end leaves the earlier ones as they are.
 */
function grove(
  places: readonly number[],
  y: number,
  size: number,
  plant: (x: number, y: number, size: number) => string,
): string {
  // Shifts y by 0, 17, 10, 3 and so on, always below 24, and cycles the size through 0.85, 0.97
  // and 1.09. The second pine of a grove at 545 with size 1.5 thus stands at 562 with size 1.455.
  return places.map((x, at) => plant(x, y + ((at * 17) % 24), size * (0.85 + (at % 3) * 0.12))).join('');
}

function tents(places: readonly number[]): string {
  return places
    .map((x, at) => {
      // Red and blue take turns, starting with red; the poles at the top stay in the line colour
      // of their tent.
      const { light, main, line } = at % 2 ? tones.blue : tones.red;
      return `<g transform="translate(${x} 668)" stroke="${line}" stroke-width="5" stroke-linejoin="round"><path d="M0-112L84 0H-84Z" fill="${main}"/><path d="M0-112L-30 0H-58Z" fill="${light}"/><path d="M0-70L24 0H-24Z" fill="#5a2e14"/><path d="M0-112V-138L30-128L0-120" fill="#ffcb3a"/></g>`;
    })
    .join('');
}

/** From the bright day above the land to the stars. */
function heavens(): string {
  const colours = [horizon, '#4f97e4', '#5a6bd0', '#4c3f9e', '#2a2163', '#141038'];
  // Spreads the colours evenly from 0 to 1, so six of them stand 0.2 apart. At least two are
  // needed, as the divisor is their number less one.
  const stops = colours.map(
    (colour, at) => `<stop offset="${at / (colours.length - 1)}" stop-color="${colour}"/>`,
  );
  // The gradient runs upwards, from y1 1 to y2 0, which puts the first colour at the bottom.
  // Nothing changes from left to right, so a width of 16 is enough.
  return `<linearGradient id="heavens" x1="0" y1="1" x2="0" y2="0">${stops.join('')}</linearGradient><path d="M0 0H16V1024H0Z" fill="url(#heavens)"/>`;
}

function stars(): string {
  const next = chance(21);
  return Array.from({ length: 70 }, (_, at) => {
    const [x, y] = [10 + next() * 1480, 10 + next() * 580];
    // Every ninth star, beginning with the first, is a larger one with four points, 8 of the 70.
    // The round ones take two further values from next(), for radius and opacity, so changing the
    // 9 also moves the stars that follow.
    if (at % 9)
      return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${(1 + next() * 2.5).toFixed(1)}" fill="#fff" opacity="${(0.5 + next() / 2).toFixed(2)}"/>`;
    return `<path d="M0-13Q2-2 13 0Q2 2 0 13Q-2 2-13 0Q-2-2 0-13Z" transform="translate(${x.toFixed()} ${y.toFixed()})" fill="#fff0a0"/>`;
  }).join('');
}

const hallLength = 900;
/**
 * hall() falls back to this height when it gets no argument; pictures() hands the function over
 * uncalled and counts on that.
 */
const hallHeight = 170;

/** A hall of a tower that goes on and on: its right end fits its left one. */
function hall(height = hallHeight): string {
  const [definition, wall] = blend('#8b93ad', '#6d7590');
  const [rug, floor] = blend('#e0b075', '#b07b48');
  const next = chance(3);
  const stones = Array.from({ length: 54 }, (_, at) => {
    // Three rows of 18 stones, of which the middle one is moved by half a stone: number 20 is the
    // third of the second row, at x 2 * 50 + 25 = 125 and y 48.
    const [x, y] = [(at % 18) * 50 + (at > 17 && at < 36 ? 25 : 0), 12 + Math.floor(at / 18) * 36];
    return box(x + 3, y, 42, 26, 6, `fill="${next() < 0.5 ? '#9aa2bb' : '#5f6781'}" opacity=".45"`);
  });
  const arch = (x: number) =>
    `<path d="M${x - 40} 122V62A40 40 0 0 1 ${x + 40} 62V122Z" fill="#4f97e4" stroke="#3b425c" stroke-width="9"/>${cloud(x, 84, 0.4)}<path d="M${x} 22V122M${x - 40} 70H${x + 40}" stroke="#3b425c" stroke-width="5"/>`;
  // Torches stand at 0 and at 900 too, each half cut off by the edge. Where two copies of the hall
  // meet, the halves make one whole torch.
  const torch = (x: number) =>
    `<circle cx="${x}" cy="54" r="38" fill="#ffd76a" opacity=".25"/><path d="M${x - 6} 66H${x + 6}L${x + 3} 100H${x - 3}Z" fill="#a5683a" stroke="${ink}" stroke-width="4"/><path d="M${x - 11} 66Q${x - 18} 46 ${x} 26Q${x + 18} 46 ${x + 11} 66Z" fill="#ff8a3c" stroke="#b3330f" stroke-width="3"/><path d="M${x - 5} 64Q${x - 8} 52 ${x} 42Q${x + 8} 52 ${x + 5} 64Z" fill="#fff0a0"/>`;
  // One joint between floorboards for every 16 of height below the wall: the usual 170 has room
  // for two, at 140 and 156, the battlefield for seven.
  const joints = Array.from(
    { length: Math.floor((height - 124) / 16) },
    (_, at) => `M0 ${140 + 16 * at}H${hallLength}`,
  );
  return (
    `${definition}${rug}<path d="M0 0H${hallLength}V130H0Z" fill="${wall}"/>${stones.join('')}${[150, 450, 750].map(arch).join('')}${[0, 300, 600, 900].map(torch).join('')}` +
    `<path d="M0 124H${hallLength}V${height}H0Z" fill="${floor}"/><path d="M0 122H${hallLength}" stroke="#3b425c" stroke-width="7"/><path d="${joints.join('')}" stroke="#8d5a30" stroke-width="2.500" stroke-dasharray="60 15" opacity=".6"/>`
  );
}

/** The hall as wide as a battle needs it, with a window in the middle. */
function battlefield(): string {
  // These hide the width and height of a floor that the module declares above.
  const [width, height, scale] = [1400, 640, 2.6];
  // The shift is applied before the scaling, so it counts in units of the hall: 1400 / 2 / 2.6 -
  // 450 is about -181, which brings the window at 450 to 700, the middle of the picture.
  return `<g transform="scale(${scale}) translate(${width / 2 / scale - 450})">${hall(height / scale)}</g>`;
}

export function pictures(): Pictures {
  const found: Pictures = {
    'tower/roof': picture(530, 210, roof),
    'tower/gate_locked': gate('locked', '#4a3a52'),
    'tower/gate_open': gate('open', '#ffdf9a'),
    'tower/gate_next': picture(84, 84, challenge),
    'tower/sky': picture(16, 1024, heavens),
    'tower/stars': picture(1500, 600, stars),
    'tower/cloud': picture(200, 90, () => cloud(104, 63, 1.15)),
    'tower/isle': picture(260, 250, () => floatingIsle(130, 190, 1, tree(0, 0, 0.6))),
    'tower/moon': picture(130, 130, () => sticker('full-moon-face', 10, 10, 110, '#3d3570', 3)),
    'tower/planet': picture(120, 120, () => sticker('ringed-planet', 10, 10, 100, '#2a2163', 3)),
    'tower/sweep': picture(
      112,
      92,
      () => slab(112, 92, 26, tones.green) + sticker('hourglass-not-done', 31, 14, 50),
    ),
    'tower/hall': picture(hallLength, hallHeight, hall),
    'Copy/bg_shiliantazhanchang': picture(1400, 640, battlefield),
    'tower/hourglass': picture(48, 48, () => sticker('hourglass-not-done', 4, 4, 40)),
    'tower/about': picture(64, 64, () => slab(64, 64, 22, tones.blue) + sticker('scroll', 13, 10, 38)),
  };
  // Lands count from 1 but floors from 0: the second look becomes land_2, storey_2 and storey_3,
  // the even number in its even form.
  for (const [at, look] of looks.entries()) {
    found[`tower/land_${at + 1}`] = picture(landWidth, landHeight, () => land(at + 1));
    found[`tower/storey_${2 * at}`] = picture(width, height, () => storey(look, true));
    found[`tower/storey_${2 * at + 1}`] = picture(width, height, () => storey(look, false));
  }
  return found;
}
