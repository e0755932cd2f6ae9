import { areas } from '../../../src/activities/events/areas';
import { blend, box, ink, sticker, type Tone, tones } from './look';
import { type Pictures, picture } from './picture';

/* The events: the wheels of prizes, and the map that leads to all of them. */

const { wood, gold, green, orange, parchment } = tones;

const size = 420;
const middle = size / 2;
const parts = 12;

/** A point on a circle around the middle of a wheel; a whole turn is 1, clockwise from the top. */
function onCircle(radius: number, turn: number): string {
  const angle = 2 * Math.PI * turn;
  return `${(middle + radius * Math.sin(angle)).toFixed(1)} ${(middle - radius * Math.cos(angle)).toFixed(1)}`;
}

/** A wheel with a field for each prize, in a rim of wood. */
function wheel(one: Tone, other: Tone): string {
  const [definition, rim] = blend(wood.light, wood.dark);
  const fields = Array.from({ length: parts }, (_, at) => {
    const [from, to] = [(at - 0.5) / parts, (at + 0.5) / parts];
    return `<path d="M${middle} ${middle}L${onCircle(188, from)}A188 188 0 0 1 ${onCircle(188, to)}Z" fill="${at % 2 ? one.light : other.light}" stroke="${parchment.line}" stroke-width="2.500"/>`;
  });
  return (
    `${definition}<circle cx="${middle}" cy="${middle + 3}" r="206" fill="#2b1206" opacity=".3"/>` +
    `<circle cx="${middle}" cy="${middle}" r="205" fill="${ink}"/><circle cx="${middle}" cy="${middle}" r="201" fill="${rim}"/>` +
    `<circle cx="${middle}" cy="${middle}" r="190" fill="${ink}"/>${fields.join('')}` +
    `<circle cx="${middle}" cy="${middle}" r="186" fill="none" stroke="#2b1206" stroke-width="5" opacity=".18"/>`
  );
}

/** Every second lamp on the rim, alight or not. */
function lamps(lit: number): string {
  const all = Array.from({ length: 2 * parts }, (_, at) => {
    const [x, y] = onCircle(196, at / (2 * parts)).split(' ');
    const isLit = at % 2 === lit;
    const glow = isLit ? `<circle cx="${x}" cy="${y}" r="13" fill="#fff0a0" opacity=".45"/>` : '';
    return `${glow}<circle cx="${x}" cy="${y}" r="7" fill="${isLit ? '#fff6c0' : gold.dark}" stroke="${gold.line}" stroke-width="2.500"/>`;
  });
  return all.join('');
}

/** The button in the middle of a wheel. */
function hub(): string {
  const [definition, face] = blend('#e8663a', '#a9341c');
  return (
    `${definition}<circle cx="86" cy="89" r="82" fill="#2b1206" opacity=".3"/>` +
    `<circle cx="86" cy="84" r="82" fill="${ink}"/><circle cx="86" cy="84" r="78" fill="${gold.main}"/>` +
    `<path d="M20 62A70 70 0 0 1 86 12" fill="none" stroke="${gold.light}" stroke-width="5" stroke-linecap="round"/>` +
    `<circle cx="86" cy="84" r="67" fill="${gold.line}"/><circle cx="86" cy="84" r="64" fill="${face}"/>` +
    '<path d="M34 64Q46 30 86 28Q126 30 138 64Q112 50 86 50Q60 50 34 64Z" fill="#fff" opacity=".18"/>'
  );
}

/** Lies over the prize that the light has come to. */
function prizeLight(): string {
  return (
    '<rect x="4" y="4" width="84" height="84" rx="20" fill="none" stroke="#fff3a8" stroke-width="8" opacity=".8"/>' +
    `<rect x="8" y="8" width="76" height="76" rx="16" fill="#ffe45c" fill-opacity=".12" stroke="${gold.line}" stroke-width="8"/>` +
    '<rect x="8" y="8" width="76" height="76" rx="16" fill="none" stroke="#ffe45c" stroke-width="4.500"/>'
  );
}

/** What stands on each isle of the map: drawings with their places and sizes. */
const landmarks: Record<keyof typeof areas, readonly [motif: string, x: number, y: number, size: number][]> =
  {
    wheels: [
      ['palm-tree', 34, 74, 56],
      ['ferris-wheel', 74, 42, 118],
      ['wrapped-gift', 176, 112, 46],
    ],
    fateCards: [
      ['evergreen-tree', 36, 92, 50],
      ['tokyo-tower', 70, 26, 130],
      ['crystal-ball', 164, 106, 52],
    ],
    stamina: [
      ['camping', 34, 62, 84],
      ['meat-on-bone', 100, 56, 104],
      ['fire', 176, 112, 46],
    ],
  };

/** An isle in the shape that answers to taps. */
function isle(name: keyof typeof areas): string {
  const corners = areas[name].map(({ x, y }) => [130 + x, 130 - y] as const);
  // Rounded: each corner pulls the shore from the middle of one side to that of the next.
  const bends = corners.map(([x, y], at) => {
    const [nextX, nextY] = corners[(at + 1) % corners.length]!;
    return `Q${x} ${y} ${(x + nextX) / 2} ${(y + nextY) / 2}`;
  });
  const shore = `M${bends.at(-1)!.split(' ').slice(-2).join(' ')}${bends.join('')}Z`;
  const layer = (dy: number, colour: string, width: number): string =>
    `<path d="${shore}" transform="translate(0 ${dy})" fill="${colour}" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round"/>`;
  return (
    layer(8, '#1d6a9c', 16) +
    layer(0, '#fff8e6', 16) +
    layer(0, '#f4d78e', 8) +
    `<g transform="translate(130 130) scale(.86) translate(-130 -130)">${layer(0, '#6fb53a', 14)}${layer(-5, '#97d650', 8)}</g>` +
    landmarks[name].map(([motif, x, y, size]) => sticker(motif, x, y, size, ink, 3)).join('')
  );
}

/** The sea around them, with a way from isle to isle. */
function sea(): string {
  const [definition, water] = blend('#7fd4f2', '#2f8fcb');
  const waves = Array.from({ length: 34 }, (_, at) => {
    const [x, y] = [30 + ((at * 173) % 750), 28 + ((at * 97) % 410)];
    return `M${x} ${y}q8-8 16 0t16 0`;
  });
  return (
    definition +
    box(1, 1, 820, 460, 16, `fill="${ink}"`) +
    box(5, 5, 812, 452, 13, `fill="${water}"`) +
    `<path d="${waves.join('')}" fill="none" stroke="#fff" stroke-width="3.500" stroke-linecap="round" opacity=".4"/>` +
    '<path d="M236 214Q320 330 414 268T594 214" fill="none" stroke="#fff8e6" stroke-width="6" stroke-linecap="round" stroke-dasharray="2 15"/>' +
    sticker('sailboat', 376, 40, 62, ink, 2.5) +
    sticker('spouting-whale', 80, 322, 70, ink, 2.5) +
    sticker('compass', 690, 320, 72, ink, 2.5)
  );
}

export function pictures(): Pictures {
  return {
    'events/wheel_green': picture(size, size, () => wheel(parchment, green)),
    'events/wheel_orange': picture(size, size, () => wheel(parchment, orange)),
    'events/lamps_1': picture(size, size, () => lamps(0)),
    'events/lamps_2': picture(size, size, () => lamps(1)),
    'events/sea': picture(822, 462, sea),
    ...Object.fromEntries(
      (['wheels', 'fateCards', 'stamina'] as const).map((name) => [
        `events/isle_${name}`,
        picture(260, 260, () => isle(name)),
      ]),
    ),
    'events/hub': picture(172, 172, hub),
    'events/prize_light': picture(92, 92, prizeLight),
  };
}
