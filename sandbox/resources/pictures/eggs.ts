import { blend, ink, tones } from './look';

/** All eggs are 120 wide and 156 high. */
export const shell = 'M60 6C88 6 112 58 112 96C112 128 90 148 60 148S8 128 8 96C8 58 32 6 60 6Z';

/** An egg that is as lively as what will hatch from it. */
export function egg(light: string, main: string, dark: string, spots: string): string {
  const [definition, face] = blend(light, main);
  return (
    `${definition}<clipPath id="shell"><path d="${shell}"/></clipPath>` +
    `<path d="${shell}" fill="${face}" stroke="${ink}" stroke-width="6"/>` +
    `<g clip-path="url(#shell)"><path d="M0 110Q60 160 120 104V160H0Z" fill="${dark}" opacity=".4"/><g fill="${dark}">${spots}</g></g>` +
    '<path d="M32 46Q42 24 56 20" stroke="#fff" stroke-width="9" stroke-linecap="round" fill="none" opacity=".75"/>'
  );
}

const freckles = [
  [30, 60, 9],
  [64, 40, 6],
  [88, 74, 10],
  [50, 96, 7],
  [24, 104, 6],
  [82, 116, 8],
  [58, 130, 5],
]
  .map(([x, y, size]) => `<circle cx="${x}" cy="${y}" r="${size}"/>`)
  .join('');

const rings = [
  [36, 70, 14],
  [84, 96, 17],
  [44, 122, 11],
  [74, 46, 9],
]
  .map(
    ([x, y, size]) =>
      `<circle cx="${x}" cy="${y}" r="${size}" fill="none" stroke="#f4ff9a" stroke-width="5"/><circle cx="${x}" cy="${y}" r="${size! / 3}" fill="#f4ff9a"/>`,
  )
  .join('');

const bolt = 'M4-22L-12 4H-2L-6 22L12-6H2Z';
const bolts = [
  [38, 66, 0.8],
  [82, 84, 1.1],
  [44, 118, 0.9],
]
  .map(
    ([x, y, size]) =>
      `<path transform="translate(${x} ${y}) scale(${size})" d="${bolt}" fill="${tones.gold.main}" stroke="${tones.purple.line}" stroke-width="3" stroke-linejoin="round"/>`,
  )
  .join('');

/** What lies in the hatchery: plain eggs, nuclear ones and those with high energy. */
export const hatcheryEggs: readonly (() => string)[] = [
  () => egg('#fffaf0', '#f6d59a', '#c98a3f', freckles),
  () => egg('#f2ffc4', '#8ad63c', '#3f8f1d', rings),
  () => egg('#f6deff', '#a660e6', '#5b2a9b', bolts),
];
