import { egg } from './eggs';
import { ink, sticker, tones } from './look';
import { type Pictures, picture } from './picture';

/** A bright ring that leads the eye. */
function ring(): string {
  const circle = (more: string) => `<circle cx="80" cy="80" r="70" fill="none" ${more}/>`;
  return (
    circle(`stroke="${ink}" stroke-width="13" opacity=".5"`) +
    circle(`stroke="${tones.gold.main}" stroke-width="8"`) +
    circle(`stroke="#fff" stroke-width="3" stroke-dasharray="30 14"`)
  );
}

/** Light around a clear middle: it shrinks onto the ring. */
function highlight(): string {
  return (
    '<radialGradient id="light"><stop offset=".7" stop-color="#ffe98a" stop-opacity="0"/><stop offset=".86" stop-color="#ffe98a" stop-opacity=".6"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>' +
    '<circle cx="128" cy="128" r="128" fill="url(#light)"/>'
  );
}

/** Invites a tap on what has been read. */
function more(): string {
  return `<path d="M5 7H31L18 25Z" fill="${tones.orange.main}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`;
}

const flames =
  '<path d="M14 150Q10 110 26 92Q30 108 38 110Q34 80 54 62Q54 86 66 96Q74 82 70 70Q96 92 88 116Q98 112 98 98Q112 120 106 150Z"/>';
const hearts = [
  [34, 76, 1],
  [82, 62, 0.8],
  [64, 104, 1.2],
  [96, 108, 0.7],
  [24, 116, 0.7],
]
  .map(
    ([x, y, size]) =>
      `<path transform="translate(${x} ${y}) scale(${size})" d="M0 14C-16 2-12-10-5-10Q-1-10 0-5Q1-10 5-10C12-10 16 2 0 14Z"/>`,
  )
  .join('');
const scales = [0, 1, 2, 3]
  .flatMap((line) => [0, 1, 2, 3, 4].map((place) => [place * 30 - (line % 2) * 15, 62 + line * 24]))
  .map(
    ([x, y]) =>
      `<path d="M${x} ${y}q15-16 30 0q-2 18-15 22q-13-4-15-22z" stroke="#fff" stroke-opacity=".35" stroke-width="2"/>`,
  )
  .join('');

function nest(): string {
  const straw = Array.from({ length: 34 }, (_, index) => {
    const x = 30 + index * 21;
    const [from, to] = [70 + ((index * 37) % 34), 26 + ((index * 53) % 44)];
    const colour = [tones.rope.main, tones.rope.dark, tones.rope.light][index % 3];
    return `<path d="M${x - 34} ${from}L${x + 40} ${to}" stroke="${tones.rope.line}" stroke-width="9" stroke-linecap="round"/><path d="M${x - 34} ${from}L${x + 40} ${to}" stroke="${colour}" stroke-width="5" stroke-linecap="round"/>`;
  }).join('');
  return `<ellipse cx="400" cy="66" rx="390" ry="46" fill="${tones.wood.dark}" stroke="${ink}" stroke-width="5"/><ellipse cx="400" cy="58" rx="350" ry="30" fill="${tones.rope.dark}"/>${straw}`;
}

export function pictures(): Pictures {
  const { red, blue } = tones;
  return {
    'guide/ring': picture(160, 160, ring),
    'guide/highlight': picture(256, 256, highlight),
    'guide/hand': picture(64, 64, () => sticker('backhand-index-pointing-up', 4, 4, 54, ink, 3)),
    'guide/more': picture(36, 32, more),
    'guide/nest': picture(800, 120, nest),
    'guide/egg_light': picture(220, 220, () => highlight().replaceAll('128', '110')),
    'guide/egg_1': picture(120, 156, () => egg('#ffd0a8', red.main, red.dark, flames)),
    'guide/egg_2': picture(120, 156, () => egg('#fff3fa', '#ff9fc4', '#e0558c', hearts)),
    'guide/egg_3': picture(120, 156, () => egg(blue.light, blue.main, blue.dark, scales)),
  };
}
