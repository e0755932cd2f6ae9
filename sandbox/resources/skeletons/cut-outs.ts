/*
 * Supplies the cut-outs that figures are put together from: a size, a pivot to turn or stand on,
 * and a function that returns the SVG when called. Shapes drawn by hand get their edge from
 * `outlined`, while motifs of the picture set go through `motifCutOut` and `sticker`. `eyesOn`
 * repeats the placing of a motif to lay other eyes exactly over it, so both rely on `placing`.
 * Bodies and limbs take their colours from a `Tones`, whereas clothes, weapons and effects are
 * tables of functions that build a new cut-out for each call.
 */
import { drawEyes, eyeBox, type Mood } from '../eyes';
import { sticker, type ToneName, tones } from '../pictures/look';
import type { Drawing } from './rig';

/** The three tones of a figure: its fur or skin, a light one for the belly, a dark one for outlines. */
export interface Tones {
  main: string;
  light: string;
  dark: string;
}

/**
 * How far an edge stands out around a shape, in the units of the drawing. Cut-outs need at least
 * this much room around their shapes.
 */
const outline = 2.5;
export const wood: Tones = { main: '#a8703c', light: '#d49a5c', dark: '#5b3414' };
const stone: Tones = { main: '#a9adb8', light: '#d7dae2', dark: '#4c4f5c' };

/**
 * Hands `draw` on without calling it, so no SVG is built until someone asks for it.
 */
export function cutOut(width: number, height: number, pivot: Drawing['pivot'], draw: () => string): Drawing {
  return { width, height, pivot, draw };
}

/** Draws a shape with an outline around all of it, however many pieces it has. */
export function outlined(shape: string, colour: string): string {
  // A stroke lies half inside and half outside its path, so it is made twice as wide as the edge
  // that is to be seen.
  const stroke = `stroke="${colour}" stroke-width="${2 * outline}" stroke-linejoin="round"`;
  // The stroked copy goes below and a plain one on top, which hides the inner half of the strokes
  // and the lines where pieces meet. Whatever is passed in is painted twice, so half-clear shades
  // are better added afterwards. A piece with a stroke of its own keeps that one and gets no edge
  // here.
  return `<g ${stroke}>${shape}</g>${shape}`;
}

interface MotifLook {
  /**
   * The colour of the outline, a brown if left out.
   */
  dark?: string;
  mirrored?: boolean;
  /** Where in its square the drawing stands or hangs, 0 to 1 from the upper left corner. */
  pivot?: readonly [x: number, y: number];
  /** Clockwise. */
  turn?: number;
}

/** Where the square of a drawing lies in its cut-out. */
function placing(size: number, { mirrored, turn = 0 }: MotifLook) {
  // A turned square needs room for its corners.
  const margin = outline + (turn ? size / 10 : 0);
  // The square grows by the margin on both sides: 40 becomes 45. With a turn, 50 gets a margin of
  // 7.5 and becomes 65.
  const side = size + 2 * margin;
  // This turns x into side - x, so the mirrored square lands on itself. SVG applies the rightmost
  // step first: the drawing is turned and then mirrored, so a clockwise turn ends up
  // anticlockwise.
  const mirror = mirrored ? `translate(${side} 0) scale(-1 1) ` : '';
  return { margin, side, transform: `${mirror}rotate(${turn} ${side / 2} ${side / 2})` };
}

/** A drawing of the set as an outlined cut-out. */
export function motifCutOut(name: string, size: number, look: MotifLook = {}): Drawing {
  const { dark = '#4a2b1a', pivot = [0.5, 0.94] } = look;
  const { margin, side, transform } = placing(size, look);
  // The pivot is neither turned nor mirrored with the drawing; it is counted in the finished
  // square. For size 40 the usual one lies at 2.5 + 20 = 22.5 and 2.5 + 37.6 = 40.1.
  return cutOut(side, side, [margin + pivot[0] * size, margin + pivot[1] * size], () => {
    return `<g transform="${transform}">${sticker(name, margin, margin, size, dark, outline)}</g>`;
  });
}

/** Other eyes for such a cut-out, to lie on it. */
export function eyesOn(name: string, size: number, look: MotifLook, mood: Mood): Drawing {
  // Name, size and look must be those of the motif below, since its place is worked out again from
  // them.
  const on = motifCutOut(name, size, look);
  const { margin, side, transform } = placing(size, look);
  // The eyes are measured in a square of 32, so this brings them to the size of the motif.
  const scale = size / 32;
  const [left, top, width, height] = eyeBox(name).map((value) => value * scale);
  // A square around them holds them however they are turned.
  const reach = look.turn ? Math.hypot(width, height) / 2 : 0;
  // Half the diagonal when turned: a box of 12 by 5 needs 6.5 each way. Without a turn `reach` is
  // 0 and half of each side is used.
  const [halfWidth, halfHeight] = [reach || width / 2, reach || height / 2];
  const angle = ((look.turn ?? 0) * Math.PI) / 180;
  // From the middle of the square to the middle of the eyes, because the turn goes around the
  // middle of the square.
  const [dx, dy] = [margin + left + width / 2 - side / 2, margin + top + height / 2 - side / 2];
  // The same clockwise turn that rotate makes in SVG, where y points down: at 90 degrees a point
  // 10 to the right moves to 10 below.
  const x = dx * Math.cos(angle) - dy * Math.sin(angle);
  const y = dx * Math.sin(angle) + dy * Math.cos(angle);
  // Mirrored after the turn, in the same order as in `placing`. The result is the upper left
  // corner of the eyes' box within the motif's square.
  const [cornerX, cornerY] = [side / 2 + (look.mirrored ? -x : x) - halfWidth, side / 2 + y - halfHeight];
  // The pivot is the motif's own, counted from the corner of the smaller box, and may lie outside
  // that box. Laid pivot on pivot, the eyes meet their place on the motif.
  return {
    width: 2 * halfWidth,
    height: 2 * halfHeight,
    pivot: [on.pivot[0] - cornerX, on.pivot[1] - cornerY],
    on,
    // Read from the right: scale to size, add the margin, turn and mirror like the motif, then
    // move the box's corner to 0, 0.
    draw: () =>
      `<g transform="translate(${-cornerX} ${-cornerY}) ${transform} translate(${margin} ${margin}) scale(${scale})">${drawEyes(name, mood)}</g>`,
  };
}

/**
 * The pivot is at the lower edge. Shade and belly follow the outlined shape, so neither gets an
 * edge of its own.
 */
export function body({ main, light, dark }: Tones): Drawing {
  return cutOut(62, 58, [31, 54], () =>
    outlined(
      `<path fill="${main}" d="M31 4c16 0 27 17 27 31 0 14-11 19-27 19S4 49 4 35C4 21 15 4 31 4z"/>`,
      dark,
    ).concat(
      `<path fill="${dark}" opacity=".22" d="M12 14C7 20 4 28 4 35c0 14 11 19 27 19 9 0 16-1.6 20.5-5C34 51 14 46 12 14z"/>`,
      `<ellipse cx="37" cy="33" rx="15" ry="16" fill="${light}"/>`,
    ),
  );
}

/** What the tribe wears, cut to fit the lower edge of `body`. */
export const clothes = {
  // All clothes share one size and pivot, so one can take the place of another.
  fur: () =>
    cutOut(66, 36, [33, 32], () =>
      outlined(
        '<path fill="#f2a63b" d="M5 5c9 5 19 6 28 6s19-1 28-6c2 6 1 14-3 20l-6 1-4 6-7-4-6 5-7-5-7 4-5-6-7-1C4 19 3 11 5 5z"/>',
        '#7a4313',
      ).concat(
        '<path fill="#8c4f1b" d="M14 16a3.5 2.5 20 1 0 .1 0M27 20a3 2.2 0 1 0 .1 0M41 16a3.5 2.6-10 1 0 .1 0M52 17a2.6 2 0 1 0 .1 0M35 26a2 1.5 0 1 0 .1 0M20 25a2 1.5 0 1 0 .1 0"/>',
      ),
    ),
  // The leaves alternate between two greens. The cord comes after them and covers their upper
  // tips.
  leaves: () =>
    cutOut(66, 36, [33, 32], () =>
      outlined(
        [8, 20, 33, 46, 58]
          .map(
            (x, i) =>
              `<path fill="${i % 2 ? '#58b82d' : '#7ed03f'}" d="M${x} 7c7 7 7 16 0 25-7-9-7-18 0-25z"/>`,
          )
          .join(''),
        '#2f6a16',
      ).concat(
        '<path fill="none" stroke="#8a5a2a" stroke-width="5" stroke-linecap="round" d="M6 8c18 6 36 6 54 0"/>',
        '<path fill="none" stroke="#e0b06c" stroke-width="2" stroke-dasharray="3 3" d="M6 8c18 6 36 6 54 0"/>',
      ),
    ),
  hide: () =>
    cutOut(66, 36, [33, 32], () =>
      outlined(
        '<path fill="#b9794a" d="M5 5c9 5 19 6 28 6s19-1 28-6c2 6 1 13-2 18L46 21l-6 11-13-1-5-10-15 2C4 18 3 11 5 5z"/>',
        '#5b3217',
      ).concat(
        '<path fill="none" stroke="#f0d0a4" stroke-width="2" stroke-dasharray="4 3" d="M8 10c8 4 17 5 25 5s17-1 25-5"/>',
      ),
    ),
};

export function foot({ main, dark }: Tones): Drawing {
  return cutOut(34, 22, [14, 18], () =>
    outlined(`<path fill="${main}" d="M4 18C3 9 9 4 16 5c8 1 14 5 14 13z"/>`, dark).concat(
      `<path fill="none" stroke="${dark}" stroke-width="1.8" stroke-linecap="round" d="M22 17v-4M26.5 17v-2.5"/>`,
    ),
  );
}

/** Hangs from the shoulder, with a round hand at its end. */
export function arm({ main, light, dark }: Tones): Drawing {
  // Turns about the centre of the round shoulder, at 13, 10.
  return cutOut(26, 42, [13, 10], () =>
    outlined(`<path fill="${main}" d="M7 10a6 6 0 0 1 12 0l1 15a8.5 8.5 0 1 1-14 0z"/>`, dark).concat(
      `<ellipse cx="15.5" cy="31" rx="4" ry="4.5" fill="${light}" opacity=".6"/>`,
    ),
  );
}

/** Tails point up and to the left of where they grow. */
export const tails = {
  bushy: ({ main, light, dark }: Tones) =>
    cutOut(50, 58, [44, 50], () =>
      outlined(
        `<path fill="${main}" d="M45 52C24 56 4 44 6 24 7 12 14 6 20 4c0 10 22 18 25 48z"/>`,
        dark,
      ).concat(`<path fill="${light}" d="M6.5 22C8 12 14 6 20 4c-.5 5 4 9 9 14-8-2-15-1-22.5 4z"/>`),
    ),
  // A line has no area to outline, so it is drawn twice: 11 wide in the dark tone, then 6 in the
  // main one. That leaves (11 - 6) / 2 = 2.5 on each side, the same as `outline`.
  thin: ({ main, dark }: Tones) =>
    cutOut(48, 54, [43, 48], () =>
      [
        [dark, 11],
        [main, 6],
      ]
        .map(
          ([colour, width]) =>
            `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" d="M42 46C30 51 13 47 11 32c-1-7 2-13 8-16"/>`,
        )
        .join(''),
    ),
  // Uses the light tone instead of the main one.
  round: ({ light, dark }: Tones) =>
    cutOut(26, 26, [22, 18], () => outlined(`<circle cx="13" cy="13" r="9" fill="${light}"/>`, dark)),
};

/**
 * All handles end at y 104 and are centred on x 20; a longer one grows upwards. handle(66) begins
 * at y 38.
 */
function handle(length: number, width = 7): string {
  const x = 20 - width / 2;
  return `<rect x="${x}" y="${104 - length}" width="${width}" height="${length}" rx="3" fill="${wood.main}"/>`;
}

/** Things to hold: they point up, and the hand grips them above their lower end. */
function held(draw: () => string): () => Drawing {
  // The grip at y 92 is 12 above the lower end of the handles. The shared box and grip let the
  // hand take any of these without a change.
  return () => cutOut(40, 108, [20, 92], draw);
}

/**
 * The weapons drawn by hand share the grip from `held`; the motifs at the end each name the point
 * where they are gripped.
 */
export const weapons = {
  club: held(() =>
    outlined(
      `<path fill="${wood.main}" d="M17 104 11 52c-1-9 4-14 9-14s10 5 9 14l-6 52z"/>` +
        `<path fill="#f4ead6" d="m9 50-6 1 6 5zM31 50l6 1-6 5zM10 62l-5 3 6 2zM30 62l5 3-6 2zM20 34l-3 6h6z"/>`,
      wood.dark,
    ).concat(
      `<path fill="${wood.light}" d="M15 50c0-5 2-8 5-8-1 12-1 30 0 44l-1 1z"/>`,
      `<path stroke="#f0d7a8" stroke-width="3" d="M15.5 84h9M15 79h10"/>`,
    ),
  ),
  axe: held(() =>
    outlined(
      handle(66) +
        `<path fill="${stone.main}" d="M14 44c8-4 14-3 20-8 5 10 5 20 0 30-6-5-12-4-20-8-4 1-7 0-9-3v-8c2-3 5-4 9-3z"/>`,
      wood.dark,
    ).concat(
      `<path fill="${stone.light}" d="M34 38c4 8 4 17 0 26-3-9-3-17 0-26z"/>`,
      '<path stroke="#f0d7a8" stroke-width="3" d="m14 44 12 14M26 44 14 58"/>',
    ),
  ),
  spear: held(() =>
    outlined(
      `${handle(82, 6)}<path fill="${stone.main}" d="M20 4c7 8 9 16 5 26H15C11 20 13 12 20 4z"/>`,
      wood.dark,
    ).concat(
      `<path fill="${stone.light}" d="M20 6c5 8 6 15 3 23h-3z"/>`,
      '<path stroke="#f0d7a8" stroke-width="3" d="M16 32h8M16 37h8"/><path fill="#e8452c" d="M24 34c7 1 9 6 9 12-4-4-7-5-10-6z"/>',
    ),
  ),
  hammer: held(() =>
    outlined(
      `${handle(62)}<rect x="4" y="34" width="32" height="24" rx="7" fill="${stone.main}"/>`,
      wood.dark,
    ).concat(
      `<path fill="${stone.light}" d="M10 37h20a4 4 0 0 1 3 4H7a4 4 0 0 1 3-4z"/>`,
      '<path stroke="#f0d7a8" stroke-width="3" d="m15 34 10 24M25 34 15 58"/>',
    ),
  ),
  staff: held(() =>
    outlined(
      `${handle(74, 6)}<path fill="none" stroke="${wood.main}" stroke-width="6" stroke-linecap="round" d="M20 34c-9-4-11-14-6-21M20 34c9-4 11-14 6-21"/>`,
      wood.dark,
    ).concat(
      `<path fill="none" stroke="${wood.main}" stroke-width="6" stroke-linecap="round" d="M20 34c-9-4-11-14-6-21M20 34c9-4 11-14 6-21"/>`,
      '<circle cx="20" cy="17" r="8" fill="#5fe0d0" stroke="#1c7f82" stroke-width="2.5"/><circle cx="17.5" cy="14.5" r="2.5" fill="#fff"/>',
    ),
  ),
  bamboo: held(() =>
    outlined('<rect x="16" y="8" width="8" height="96" rx="3" fill="#8fd14a"/>', '#3c6b17').concat(
      '<path stroke="#3c6b17" stroke-width="2" d="M16 28h8M16 48h8M16 68h8M16 86h8"/><path fill="#c8f08c" d="M18 11h2v90h-2z"/>',
      '<path fill="#58b82d" stroke="#3c6b17" stroke-width="1.5" d="M24 28c6-6 10-7 14-6-2 6-7 8-14 6z"/>',
    ),
  ),
  slingshot: held(() =>
    outlined(
      `${handle(42)}<path fill="none" stroke="${wood.main}" stroke-width="7" stroke-linecap="round" d="M20 66C12 62 8 56 7 46M20 66c8-4 12-10 13-20"/>`,
      wood.dark,
    ).concat(
      `<path fill="none" stroke="${wood.main}" stroke-width="7" stroke-linecap="round" d="M20 66C12 62 8 56 7 46M20 66c8-4 12-10 13-20"/>`,
      '<path fill="none" stroke="#e8452c" stroke-width="3" d="M7 47c6 5 20 5 26 0"/>',
    ),
  ),
  torch: held(() =>
    outlined(
      `${handle(58, 8)}<path fill="#ff7a1c" d="M20 10c4 9 12 14 12 26 0 9-5 14-12 14S8 45 8 36c0-7 4-9 5-16 3 2 5 4 5 7 3-4 4-10 2-17z"/>`,
      '#7d2f14',
    ).concat('<path fill="#ffd43c" d="M21 28c2 5 6 7 6 13 0 5-3 8-7 8s-7-3-7-7c0-6 6-7 8-14z"/>'),
  ),
  // Turned anticlockwise by 45 degrees; a turn also gives it a wider margin, which counts towards
  // the pivot.
  bone: () => motifCutOut('bone', 56, { pivot: [0.5, 0.84], turn: -45 }),
  boomerang: () => motifCutOut('boomerang', 52, { pivot: [0.86, 0.8], turn: -8 }),
  bomb: () => motifCutOut('bomb', 40, { pivot: [0.42, 0.88] }),
  rock: () => motifCutOut('rock', 46, { pivot: [0.5, 0.7] }),
  ice: () => motifCutOut('ice', 44, { dark: '#1f6fbf', pivot: [0.5, 0.7] }),
  nut: () => motifCutOut('chestnut', 42, { pivot: [0.5, 0.76] }),
  // Stands on its head. As the pivot does not turn with it, a point near the upper edge is now the
  // lantern's lower end, and the rest hangs below.
  lantern: () => motifCutOut('red-paper-lantern', 54, { pivot: [0.5, 0.06], turn: 180 }),
};

/** What a spell or a knock leaves in the air. */
export const effects = {
  // The star is 18 wide with 3 free on each side, enough for the outline of 2.5.
  star: () => cutOut(24, 24, [12, 12], () => sticker('star', 3, 3, 18, '#a5610a', outline)),
  // The circle finds its gradient by the id, so both must stay in one SVG. Twelve rays stand 30
  // degrees apart; the even ones reach 89 from the centre and the odd ones 73.
  aura: (tone: ToneName = 'gold') =>
    cutOut(190, 190, [95, 95], () =>
      [
        `<radialGradient id="aura"><stop offset=".3" stop-color="${tones[tone].light}" stop-opacity=".95"/><stop offset=".7" stop-color="${tones[tone].main}" stop-opacity=".55"/><stop offset="1" stop-color="${tones[tone].main}" stop-opacity="0"/></radialGradient>`,
        '<circle cx="95" cy="95" r="94" fill="url(#aura)"/>',
        ...Array.from(
          { length: 12 },
          (_, i) =>
            `<path fill="#fffbe0" opacity=".7" transform="rotate(${i * 30} 95 95)" d="M95 ${i % 2 ? 22 : 6}l7 76H88z"/>`,
        ),
      ].join(''),
    ),
  // The pivot lies at the lower edge, so the cloud rises from the point where it is set.
  puff: () =>
    cutOut(64, 44, [32, 40], () =>
      outlined(
        '<path fill="#fff" d="M14 38a9 9 0 0 1-2-18 12 12 0 0 1 20-9 11 11 0 0 1 19 8 10 10 0 0 1-2 19z"/>',
        '#cbb79c',
      ),
    ),
  // The pivot is the centre of the ellipse, so it spreads evenly around the point where it is
  // laid.
  shadow: () =>
    cutOut(
      100,
      24,
      [50, 12],
      () => '<ellipse cx="50" cy="12" rx="48" ry="10" fill="#2b1a10" opacity=".28"/>',
    ),
};
