import { type ToneName, tones } from '../../pictures/look';
import { cutOut } from '../cut-outs';
import type { Drawing } from '../rig';

/*
 * What flies, bursts and shines in battles. All of it has a dark line around it, so that it shows on snow and sand too.
 * It looks to the right, and its upper half is like the lower one: what flies to the left is turned upside down.
 */

const line = 3;

/** A shape in its colour, with a line around it. */
function lined(shape: string, fill: string, colour: string): string {
  const path = (more: string) => `<path d="${shape}" ${more}/>`;
  return (
    path(`fill="${colour}" stroke="${colour}" stroke-width="${2 * line}" stroke-linejoin="round"`) +
    path(`fill="${fill}"`)
  );
}

function round(value: number): number {
  return Math.round(value * 10) / 10;
}

/** Points on a ring in turns, far and near: the outline of a star or a flash. */
function jagged(middle: number, points: number, far: number, near: number, uneven = 0): string {
  const corners = Array.from({ length: 2 * points }, (_, index) => {
    const angle = (Math.PI * index) / points - Math.PI / 2;
    const length = index % 2 ? near : far * (index % 4 ? 1 - uneven : 1);
    return `${round(middle + length * Math.cos(angle))} ${round(middle + length * Math.sin(angle))}`;
  });
  return `M${corners.join('L')}Z`;
}

/** Where a blow lands. */
export function flash(tone: ToneName, size = 110): Drawing {
  const { light, main, line: edge } = tones[tone];
  const middle = size / 2;
  const shape = (share: number) =>
    jagged(middle, 9, share * (middle - line - 1), share * middle * 0.56, 0.22);
  return cutOut(size, size, [middle, middle], () =>
    [
      lined(shape(1), main, edge),
      `<path d="${shape(0.74)}" fill="${light}"/><path d="${shape(0.46)}" fill="#fff"/>`,
    ].join(''),
  );
}

/** A wave that spreads. */
export function ring(tone: ToneName, size = 120, height = size): Drawing {
  const { light, main, line: edge } = tones[tone];
  const oval = (inset: number, width: number, colour: string) =>
    `<ellipse cx="${size / 2}" cy="${height / 2}" rx="${size / 2 - inset}" ry="${height / 2 - inset}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return cutOut(size, height, [size / 2, height / 2], () =>
    [oval(8, 13, edge), oval(8, 8, main), oval(8, 3, light)].join(''),
  );
}

/** Light without an edge, to lie behind other things. */
export function glow(tone: ToneName, size = 150): Drawing {
  const { light, main } = tones[tone];
  return cutOut(size, size, [size / 2, size / 2], () =>
    [
      `<radialGradient id="glow"><stop offset=".1" stop-color="${light}" stop-opacity=".95"/><stop offset=".6" stop-color="${main}" stop-opacity=".55"/><stop offset="1" stop-color="${main}" stop-opacity="0"/></radialGradient>`,
      `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="url(#glow)"/>`,
    ].join(''),
  );
}

/** A shining ball. */
export function orb(tone: ToneName, size = 44): Drawing {
  const { light, main, dark, line: edge } = tones[tone];
  const middle = size / 2;
  const disc = (radius: number, colour: string) =>
    `<circle cx="${middle}" cy="${middle}" r="${round(radius)}" fill="${colour}"/>`;
  return cutOut(size, size, [middle, middle], () =>
    [
      disc(middle, edge),
      disc(middle - line, dark),
      disc(middle - line - 2, main),
      disc(middle * 0.52, light),
      disc(middle * 0.26, '#fff'),
    ].join(''),
  );
}

/** What a fast thing leaves behind itself: its head lies on the bone. */
export function streak(tone: ToneName, length = 90, width = 30): Drawing {
  const { light, main, line: edge } = tones[tone];
  const [end, half] = [length - line - 2, width / 2];
  const tail = (inset: number) =>
    `M${line + inset * 3} ${half}C${length * 0.5} ${half - 3} ${length * 0.6} ${line + inset} ${end - half} ${line + inset}` +
    `A${half - line - inset} ${half - line - inset} 0 0 1 ${end - half} ${width - line - inset}C${length * 0.6} ${width - line - inset} ${length * 0.5} ${half + 3} ${line + inset * 3} ${half}Z`;
  return cutOut(length, width, [length - half - 4, half], () =>
    [lined(tail(0), main, edge), `<path d="${tail(width * 0.17)}" fill="${light}"/>`].join(''),
  );
}

/** The way of a blade. */
export function cut(tone: ToneName): Drawing {
  const { light, main, line: edge } = tones[tone];
  return cutOut(84, 130, [46, 65], () =>
    [
      lined('M12 8C52 12 76 36 76 66S54 118 18 122C42 108 54 90 53 66S38 24 12 8Z', main, edge),
      '<path d="M30 18C56 26 69 44 69 66S56 104 36 114C54 102 62 86 61 66S50 30 30 18Z" fill="#fff"/>',
      `<path d="M22 14C52 24 62 44 61 66C58 44 46 26 22 14Z" fill="${light}"/>`,
    ].join(''),
  );
}

/** Three gashes side by side. */
export function claws(tone: ToneName): Drawing {
  const { light, main, line: edge } = tones[tone];
  const gash = 'M6 4C34 20 44 48 40 96C28 60 22 34 6 4Z';
  return cutOut(112, 104, [56, 52], () =>
    [0, 30, 60]
      .map(
        (x, index) =>
          `<g transform="translate(${x + 3} ${index === 1 ? 0 : 5})">${lined(gash, main, edge)}<path d="M13 14C30 30 37 52 37 80C30 56 24 36 13 14Z" fill="${light}"/></g>`,
      )
      .join(''),
  );
}

/** Lightning that lies on its side. */
export function bolt(tone: ToneName, length = 100, height = 40): Drawing {
  const { light, main, line: edge } = tones[tone];
  const steps = Math.max(4, Math.round(length / 26));
  const way = Array.from({ length: steps + 1 }, (_, index) => {
    const swing = index === 0 || index === steps ? 0 : (index % 2 ? -1 : 1) * (index % 3 ? 1 : 0.55);
    return `${round(8 + ((length - 16) * index) / steps)} ${round(height / 2 + swing * (height / 2 - 9))}`;
  }).join('L');
  const stroke = (width: number, colour: string) =>
    `<path d="M${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
  return cutOut(length, height, [length / 2, height / 2], () =>
    [stroke(14, edge), stroke(8, main), stroke(3.5, light)].join(''),
  );
}

/** Small things that fly about. They point up. */
const bits = {
  drop: 'M16 3C21 11 27 16 27 22A11 9 0 0 1 5 22C5 16 11 11 16 3Z',
  flame:
    'M17 2C19 9 28 13 27 22C26 28 21 30 16 30S5 28 5 21C5 17 8 14 9 10C11 12 12 13 12 15C15 12 17 8 17 2Z',
  leaf: 'M16 2C27 11 27 22 16 30C5 22 5 11 16 2Z',
  spark: 'M16 2L20 12L30 16L20 20L16 30L12 20L2 16L12 12Z',
  shard: 'M16 2L23 12L20 29L11 27L8 11Z',
};

export function bit(shape: keyof typeof bits, tone: ToneName, size = 24): Drawing {
  const { light, main, line: edge } = tones[tone];
  return cutOut(size, size, [size / 2, size / 2], () => {
    const inner = `<path d="${bits[shape]}" fill="${light}" transform="translate(16 19) scale(.5) translate(-16 -16)"/>`;
    return `<g transform="scale(${size / 36}) translate(2 2)">${lined(bits[shape], main, edge)}${inner}</g>`;
  });
}

/** A crystal of snow. */
export function flake(size = 26): Drawing {
  const { light, dark } = tones.blue;
  const arms = [0, 60, 120]
    .map((turn) => `<path transform="rotate(${turn} 16 16)" d="M16 3V29M11 6L16 10L21 6M11 26L16 22L21 26"/>`)
    .join('');
  const stroke = (width: number, colour: string) =>
    `<g fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${arms}</g>`;
  return cutOut(size, size, [size / 2, size / 2], () =>
    [`<g transform="scale(${size / 32})">`, stroke(6.5, dark), stroke(2.5, light), '</g>'].join(''),
  );
}
