import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { drawFace, living } from './faces';

interface IconSet {
  icons: Record<string, { body: string }>;
}

/** Drawings of our own beside those of the emoji set, in the same square of 32 units. */
const ownMotifs: Record<string, string> = {
  'slime-gold': slime('#ffc42e', '#f59a17', '#fff3b8'),
  'slime-blue': slime('#35a7ff', '#1c7fd6', '#c9ebff'),
  'slime-green': slime('#62d13c', '#3da51f', '#dcffc2'),
  'rose-cart': roseCart(),
};

function slime(main: string, shade: string, shine: string): string {
  return (
    `<path fill="${main}" d="M16 3c2 3.5 5 4.5 8 8.5s6 8 6 12.5c0 4-5 6-14 6S2 28 2 24c0-4.5 3-8.5 6-12.5S14 6.5 16 3"/>` +
    `<path fill="${shade}" d="M30 24c0 4-5 6-14 6S2 28 2 24c0-.7.1-1.4.2-2C4 25.5 9 26.5 16 26.5S28 25.5 29.8 22c.1.6.2 1.3.2 2"/>` +
    `<path fill="${shine}" d="M10.5 12.5c1.5-2 3-3 3.7-2.3s-.4 2.2-1.7 4-2.6 3.6-3.6 3 .2-2.9 1.6-4.7"/>` +
    '<circle cx="11.5" cy="20" r="2" fill="#1c1c1c"/><circle cx="20.5" cy="20" r="2" fill="#1c1c1c"/>' +
    '<circle cx="12.1" cy="19.3" r=".7" fill="#fff"/><circle cx="21.1" cy="19.3" r=".7" fill="#fff"/>' +
    '<path fill="#b3173a" d="M13.5 22.5h5c0 1.7-1 2.7-2.5 2.7s-2.5-1-2.5-2.7"/>'
  );
}

/** A heap of roses on two wheels. */
function roseCart(): string {
  const rose =
    '<circle r="4.3" fill="#f8312f"/>' +
    '<path fill="none" stroke="#ca0b4a" stroke-width="1.1" d="M-3 .6A3 3 0 1 0 0-2.8M-1.6.4A1.6 1.6 0 1 0 .6-1.3"/>';
  const places = [
    [11.5, 7],
    [20.5, 7],
    [16, 4.5],
    [6.5, 12.5],
    [25.5, 12.5],
    [16, 11],
    [11, 14.5],
    [21, 14.5],
  ];
  const roses = places.map(([x, y]) => `<g transform="translate(${x} ${y})">${rose}</g>`).join('');
  const wheel =
    '<circle r="4" fill="#8a5a35"/><circle r="2.4" fill="#f3ad61"/><circle r=".9" fill="#8a5a35"/>';
  return (
    `<path fill="#44911b" d="M4 16c0-7 5-11 12-11s12 4 12 11z"/>${roses}` +
    '<path fill="#d3883e" d="M2.5 17h27l-2.6 9.5H5.1z"/><path fill="#f3ad61" d="M1.5 15.5h29v3h-29z"/>' +
    '<path fill="#b56f2c" d="M4 21.3h24l-.3 1.2H4.3z"/>' +
    `<g transform="translate(9.5 27)">${wheel}</g><g transform="translate(22.5 27)">${wheel}</g>`
  );
}

let emojis: IconSet['icons'] | undefined;

function emojiSet(): IconSet['icons'] {
  if (!emojis) {
    const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji-flat/icons.json');
    const set: IconSet = JSON.parse(readFileSync(file, 'utf8'));
    emojis = set.icons;
  }
  return emojis;
}

function bodyOf(name: string): string | undefined {
  const face = living[name];
  return face ? emojiSet()[face.on].body + drawFace(face) : (ownMotifs[name] ?? emojiSet()[name]?.body);
}

/**
 * A small drawing by name, as SVG markup that fills a square of `size` whose upper left corner is at x, y:
 * one of the emoji set (its names are in `@iconify-json/fluent-emoji-flat`), or one of our own.
 */
export function motif(name: string, x = 0, y = 0, size = 32): string {
  const body = bodyOf(name);
  if (!body) throw new Error(`There is no drawing "${name}".`);
  // Several drawings may share one picture, so their inner names must not clash.
  const named = body.replace(/\bid="/g, `id="${name}-`).replace(/url\(#/g, `url(#${name}-`);
  return `<g transform="translate(${x} ${y}) scale(${size / 32})">${named}</g>`;
}

/** A whole SVG picture. */
export function svg(width: number, height: number, body: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}
