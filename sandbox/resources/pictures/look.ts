import { motif } from '../drawing';

/** The one palette of the interface: wood, parchment, rope and leaves, with a dark brown line around all. */
export const ink = '#4a2412';
export const cream = '#fff8e6';

/** The tones of a material or colour: where light falls on it, itself, in shade, and the line around it. */
export interface Tone {
  light: string;
  main: string;
  dark: string;
  line: string;
}

function tone(light: string, main: string, dark: string, line: string): Tone {
  return { light, main, dark, line };
}

export const tones = {
  wood: tone('#e3a565', '#c07c3f', '#8d5226', ink),
  bark: tone('#a5683a', '#7f4a26', '#5a3118', '#341808'),
  parchment: tone('#fff6df', '#fbe9c6', '#ecd2a0', '#c2965c'),
  rope: tone('#fbe5ae', '#e0b96f', '#a97a39', '#6b4318'),
  green: tone('#b4ec5b', '#6cc52f', '#3f8f1d', '#24540f'),
  orange: tone('#ffcf57', '#ff9f2c', '#d76a12', '#7c3206'),
  blue: tone('#8edcff', '#3fa7f0', '#1f6fbf', '#0f3c74'),
  red: tone('#ff9a7a', '#f0563f', '#b92d26', '#641212'),
  purple: tone('#dba6ff', '#a660e6', '#7035ad', '#3d1768'),
  gold: tone('#fff0a0', '#ffcb3a', '#d98f13', '#7a4506'),
  steel: tone('#c3d0e6', '#8495b8', '#566587', '#2b344d'),
  clay: tone('#f0b98f', '#cf8259', '#98503a', '#4e2214'),
  grey: tone('#e0d9cf', '#b5aba0', '#7f766d', '#46403a'),
} as const satisfies Record<string, Tone>;

export type ToneName = keyof typeof tones;

/** A fill that runs from one colour to another, downwards or, if wanted, to the right: [definition, fill]. */
export function blend(from: string, to: string, sideways = false): [definition: string, fill: string] {
  const name = `blend-${from}-${to}${sideways ? '-r' : ''}`.replaceAll('#', '');
  const direction = sideways ? 'x2="1" y2="0"' : 'x2="0" y2="1"';
  const stops = `<stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/>`;
  return [`<linearGradient id="${name}" ${direction}>${stops}</linearGradient>`, `url(#${name})`];
}

export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  more: string,
): string {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" ${more}/>`;
}

/** A thick rounded plate, as buttons are: a line, an edge below in shade, and a shining face. */
export function slab(
  width: number,
  height: number,
  radius: number,
  { light, main, dark, line }: Tone,
): string {
  const [definition, face] = blend(light, main);
  const shine = { inset: 6 + radius * 0.15, height: (height - 17) * 0.4, turn: radius - 6 };
  return (
    definition +
    box(0, 3, width, height - 3, radius, 'fill="#2b1206" opacity=".28"') +
    box(1, 1, width - 2, height - 5, radius, `fill="${line}"`) +
    box(4, 4, width - 8, height - 11, radius - 3, `fill="${dark}"`) +
    box(4, 4, width - 8, height - 17, radius - 3, `fill="${face}"`) +
    box(
      shine.inset,
      6.5,
      width - 2 * shine.inset,
      shine.height,
      shine.turn,
      `ry="${Math.min(shine.turn, shine.height / 2)}" fill="#fff" opacity=".38"`,
    )
  );
}

/** A motif with a line around its outline, so that it belongs to the interface and shows on any ground. */
export function sticker(name: string, x: number, y: number, size: number, line = ink, width = 3): string {
  const drawing = motif(name, x, y, size);
  // The width of the line is given in units of the picture; the motif is drawn in a square of 32.
  const stroke = `stroke="${line}" stroke-width="${(width * 2 * 32) / size}" stroke-linejoin="round"`;
  return `<g ${stroke} stroke-linecap="round">${drawing}</g>${drawing}`;
}
