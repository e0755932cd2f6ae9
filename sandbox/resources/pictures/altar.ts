/*
 * Draws the altar's stonework as SVG markup and registers pictures under keys that begin with
 * altar/. The pedestal, ruin and shrine are painted from back to front and share the stone and
 * moss colours and one stroke helper; pedestal and shrine also share the carved sun. pictures()
 * pairs pedestal and ruin with their exported sizes and adds the bubble, its arrow and a sign for
 * each action. The shrine is exported with its size but has no key there.
 */
import { blend, box, ink, slab, sticker, tones } from './look';
import { type Pictures, picture } from './picture';

/* The altar: the seats on which monsters pray, and what can be done about them. */

/** Stone that has stood in the woods for long, and the moss on it. */
const stone = { light: '#eef3e4', main: '#b9c4b4', dark: '#7f8f86', line: '#33443f' };
const moss = { light: '#a5dc55', main: '#6fb53a', line: '#2f5a24' };

const line = (width = 5): string =>
  `stroke="${stone.line}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"`;

/**
 * As a constant tuple this can be spread into the width and height of picture(); a plain array of
 * numbers would not pass the type check.
 */
export const pedestalSize = [176, 144] as const;
export const ruinSize = [196, 60] as const;

/** A round plinth with a carved sun; a monster stands on its upper side, 24 units below the edge of the picture. */
export function pedestal(): string {
  // The definition has to be part of the returned markup, or the fill taken from the same blend
  // would refer to nothing.
  const [definition, face] = blend(stone.light, stone.dark, true);
  // The sides fall from x = 30 and 146 and flare to 22 and 154 at the base, mirrored about 88.
  // Their flat upper edge at y = 30 disappears under the ellipses drawn later.
  const side = 'M30 30V104Q30 108 22 112V124Q88 150 154 124V112Q146 108 146 104V30Z';
  return (
    `${definition}<ellipse cx="88" cy="128" rx="84" ry="14" fill="#0d2b2e" opacity=".3"/>` +
    `<path d="${side}" fill="${face}" ${line()}/><path d="M24 113Q88 138 152 113" fill="none" ${line(4)} opacity=".7"/>` +
    `<path d="M112 46V126M46 44V120" fill="none" stroke="${stone.dark}" stroke-width="4" stroke-dasharray="20 16" stroke-linecap="round" opacity=".7"/>` +
    sun(88, 84, 20) +
    `<ellipse cx="88" cy="26" rx="74" ry="23" fill="${stone.dark}" ${line()}/><ellipse cx="88" cy="22" rx="74" ry="20" fill="${stone.main}" ${line(4)}/>` +
    `<ellipse cx="88" cy="21" rx="58" ry="13" fill="${stone.light}" opacity=".85"/>` +
    `<path d="M15 26Q20 42 40 45Q42 58 48 58Q54 56 54 48Q76 53 88 52Q50 46 30 34Z" fill="${moss.main}" stroke="${moss.line}" stroke-width="3" stroke-linejoin="round"/>` +
    `<path d="M22 34Q34 44 60 48" fill="none" stroke="${moss.light}" stroke-width="4" stroke-linecap="round"/>`
  );
}

/** Carved, and filled with gold. */
function sun(x: number, y: number, size: number): string {
  // Eight rays, 45 degrees apart. At size 20 a ray starts 16 from the centre and ends at 29, while
  // the disc has a radius of 14. The minus signs also separate the numbers in the path, so size
  // must not fall below 4.
  const rays = Array.from(
    { length: 8 },
    (_, at) => `<path d="M-5-${size - 4}L0-${size + 9}L5-${size - 4}Z" transform="rotate(${at * 45})"/>`,
  );
  const { main, light, line: dark } = tones.gold;
  return (
    `<g transform="translate(${x} ${y})"><g fill="${main}" stroke="${dark}" stroke-width="3" stroke-linejoin="round">${rays.join('')}</g>` +
    `<circle r="${size - 6}" fill="${main}" stroke="${dark}" stroke-width="3"/><circle cx="-3" cy="-4" r="${size / 3}" fill="${light}"/></g>`
  );
}

/** What is left of it. */
export function ruin(): string {
  // The outline is divided by the scale that later multiplies it: at size 0.75 it is set to 5.33
  // and comes out 4 wide, as on the bigger rocks.
  const rock = (x: number, y: number, size: number, turn: number): string =>
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M-22 12L-24-8L-8-18L16-14L24 4L16 14Z" fill="${stone.main}" ${line(4 / size)}/><path d="M-20-6L-8-14L12-11L2-3Z" fill="${stone.light}"/></g>`;
  return (
    '<ellipse cx="98" cy="46" rx="94" ry="13" fill="#0d2b2e" opacity=".3"/>' +
    rock(62, 28, 1, 12) +
    rock(128, 26, 1.1, -10) +
    rock(94, 34, 1.15, 4) +
    rock(32, 42, 0.75, -16) +
    rock(164, 42, 0.8, 14) +
    `<path d="M66 50q8-10 18 0zM118 52q8-9 16 0z" fill="${moss.main}" stroke="${moss.line}" stroke-width="2.500"/>`
  );
}

export const shrineSize = [360, 190] as const;

/** The altar itself: a stone table on steps, a bowl for a fire on each side. */
export function shrine(): string {
  const [definition, face] = blend(stone.light, stone.main);
  // The top edge is centred on x = 180 and the foot spreads 6 further on each side: step(132, 112,
  // 22) runs from 68 to 292 above and from 62 to 298 below.
  const step = (y: number, half: number, high: number): string =>
    `<path d="M${180 - half} ${y}h${2 * half}l6 ${high}h${-2 * half - 12}z" fill="${face}" ${line()}/><path d="M${186 - half} ${y + 5}h${2 * half - 12}" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".6"/>`;
  const bowl = (x: number): string =>
    `<path d="M${x - 9} 96h18l8 62h-34z" fill="${stone.main}" ${line(4)}/><path d="M${x - 32} 70h64q-4 30-32 30t-32-30z" fill="${tones.gold.dark}" stroke="${tones.gold.line}" stroke-width="4" stroke-linejoin="round"/><ellipse cx="${x}" cy="70" rx="32" ry="8" fill="${tones.gold.main}" stroke="${tones.gold.line}" stroke-width="4"/><ellipse cx="${x}" cy="71" rx="22" ry="4.500" fill="#3a2a20"/>`;
  // The bowls come after the lower step, on which they stand, and before the upper one, which
  // covers the inner edge of their feet.
  return (
    `${definition}<ellipse cx="180" cy="176" rx="176" ry="13" fill="#0d2b2e" opacity=".3"/>` +
    step(152, 150, 24) +
    bowl(48) +
    bowl(312) +
    step(132, 112, 22) +
    `<path d="M104 70H256L248 132H112Z" fill="${stone.main}" ${line()}/><path d="M222 70H256L248 132H228Z" fill="${stone.dark}" opacity=".55"/>` +
    sun(180, 102, 17) +
    box(84, 48, 192, 26, 9, `fill="${face}" ${line()}`) +
    `<path d="M96 55H244" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".7"/>` +
    `<path d="M84 62Q90 84 98 76Q104 96 112 78Q122 84 128 74Z" fill="${moss.main}" stroke="${moss.line}" stroke-width="3" stroke-linejoin="round"/>`
  );
}

/** What a tap on a seat does. */
const actions = {
  expel: 'waving-hand',
  feed: 'meat-on-bone',
  place: 'paw-prints',
  restore: 'hammer',
  take_back: 'house-with-garden',
};

export function pictures(): Pictures {
  return {
    'altar/pedestal': picture(...pedestalSize, pedestal),
    'altar/ruin': picture(...ruinSize, ruin),
    'altar/bubble': picture(76, 76, () => slab(76, 76, 34, tones.parchment)),
    // Points down from the bubble.
    'altar/arrow': picture(30, 20, () => {
      const { dark, line: edge } = tones.parchment;
      return `<path d="M4 2H26L15 17Z" fill="${dark}" stroke="${edge}" stroke-width="3" stroke-linejoin="round"/>`;
    }),
    ...Object.fromEntries(
      Object.entries(actions).map(([name, motif]) => [
        `altar/${name}`,
        picture(48, 48, () => sticker(motif, 4, 4, 40, ink, 2.5)),
      ]),
    ),
  };
}
