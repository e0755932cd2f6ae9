import { ink, sticker, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** The letters of the title as strokes of a thick pen, 98 units high, and how far each one takes. */
const letters: [path: string, width: number][] = [
  ['M8 10L36 88L64 10', 66],
  ['M56 10H12V88H56M12 49H48', 62],
  ['M12 10V88H60', 60],
  ['M12 10V88H60', 62],
  ['M46 10A38 39 0 1 1 45.9 10Z', 92],
  ['M12 88V10L46 58L80 10V88', 90],
  ['M6 88L41 10L76 88M19 70H63', 80],
  ['M12 88V10H36A24 23 0 0 1 36 56H12M36 56L62 88', 70],
];

function leaf(x: number, y: number, turn: number): string {
  const { light, main, line } = tones.green;
  return (
    `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0 0C8-24 34-32 62-20C54 8 26 20 0 0Z" fill="${main}" stroke="${line}" stroke-width="4" stroke-linejoin="round"/>` +
    `<path d="M8-3Q30-14 52-17" stroke="${light}" stroke-width="3.5" stroke-linecap="round" fill="none"/></g>`
  );
}

/** The name of the game, a title carved of golden wood. */
export const logo: Picture = picture(800, 200, () => {
  const gap = 20;
  const total = letters.reduce((sum, [, width]) => sum + width + gap, -gap);
  let x = (800 - total) / 2;
  const placed = letters.map(([path, width], i) => {
    const side = (i - 3.5) / 3.5;
    const place = `translate(${x} ${36 + side * side * 18}) rotate(${side * 5} ${width / 2} 49)`;
    x += width + gap;
    return { path, place };
  });
  const layer = (stroke: string, width: number, down = 0) =>
    `<g transform="translate(0 ${down})" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${placed
      .map(({ path, place }) => `<path d="${path}" transform="${place}"/>`)
      .join('')}</g>`;
  const shine = placed
    .map(({ path, place }) => `<path d="${path}" transform="${place} translate(-2 -5)"/>`)
    .join('');
  return (
    `<linearGradient id="gold" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="98"><stop offset=".1" stop-color="#fff3a3"/><stop offset=".55" stop-color="#ffc22e"/><stop offset="1" stop-color="#f57f17"/></linearGradient>` +
    '<linearGradient id="shine" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="70"><stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>' +
    leaf(72, 104, 205) +
    leaf(72, 122, 160) +
    leaf(732, 104, -5) +
    leaf(732, 122, 45) +
    layer('#fff8e6', 52, 6) +
    layer(ink, 42, 8) +
    layer(ink, 42) +
    layer('#a6420f', 29, 8) +
    layer('url(#gold)', 27) +
    `<g fill="none" stroke="url(#shine)" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${shine}</g>` +
    sticker('hatching-chick', 319, 72, 44, ink, 3)
  );
});

export function pictures(): Pictures {
  return { 'ui/logo': logo };
}
