/*
 * Draws the things that fly from one unit to another, and a web. The functions return a single
 * cut-out without any movement, and do not use each other. They build up their picture in layers,
 * a wide dark shape first and lighter ones on top, so the order of the strings matters. Missiles
 * with a direction point to the right.
 */
import { type ToneName, tones } from '../../pictures/look';
import { cutOut } from '../cut-outs';
import type { Drawing } from '../rig';

/** A prickly fruit. */
export function fruit(tone: ToneName): Drawing {
  const { light, main, line } = tones[tone];
  // Ten triangles, 36 degrees apart, round the middle. The string is used twice, first with a
  // thick stroke as the outline, and the circles then cover the inner ends.
  const prickles = Array.from(
    { length: 10 },
    (_, index) => `<path transform="rotate(${index * 36} 24 24)" d="M24 2L28 12H20Z"/>`,
  ).join('');
  return cutOut(48, 48, [24, 24], () =>
    [
      `<g fill="${line}" stroke="${line}" stroke-width="4" stroke-linejoin="round">${prickles}</g><g fill="#fff4dc">${prickles}</g>`,
      `<circle cx="24" cy="24" r="15" fill="${line}"/><circle cx="24" cy="24" r="12.500" fill="${main}"/><circle cx="20" cy="19" r="4" fill="${light}"/>`,
    ].join(''),
  );
}

/** A needle that points to the right. */
export function quill(): Drawing {
  const shape = 'M4 9L52 3L74 9L52 15Z';
  // The pivot is where the dark tip begins, not the middle, so the quill turns about a point near
  // its front.
  return cutOut(78, 18, [52, 9], () =>
    [
      `<path d="${shape}" fill="#3b2219" stroke="#3b2219" stroke-width="5" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="#f3c98b"/><path d="M52 3L74 9L52 15Z" fill="#6d4534"/>`,
    ].join(''),
  );
}

/** Waves of a voice, curved to the right. */
export function voice(tone: ToneName): Drawing {
  const { light, main, line } = tones[tone];
  // Each wave has its place and half its height. The first, 8 and 10, gives "M8 22Q16 32 8 42":
  // the control point lies to the right, so taller waves also bulge more.
  const waves = [
    [8, 10],
    [24, 18],
    [42, 27],
  ]
    .map(([x, half]) => `M${x} ${32 - half}Q${x + half * 0.8} 32 ${x} ${32 + half}`)
    .join('');
  const stroke = (width: number, colour: string) =>
    `<path d="${waves}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  return cutOut(72, 64, [40, 32], () => [stroke(13, line), stroke(7.5, main), stroke(3, light)].join(''));
}

/** The tip of a tongue at the end of a long way. */
export function lash(): Drawing {
  const shape = 'M4 15L52 12A13 13 0 1 1 52 24L4 21Z';
  // The pivot lies in the round tip, and the long part trails to the left of it.
  return cutOut(82, 36, [60, 18], () =>
    [
      `<path d="${shape}" fill="#8c1440" stroke="#8c1440" stroke-width="5" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="#ff5c8f"/><path d="M12 17H56" stroke="#ffa9c4" stroke-width="3" stroke-linecap="round"/>`,
    ].join(''),
  );
}

export function note(): Drawing {
  const { light, main, line } = tones.blue;
  const shape = 'M17 34A8 7 0 1 1 13 28V6L38 2V28A8 7 0 1 1 34 22V11L17 14Z';
  return cutOut(44, 44, [22, 22], () =>
    [
      `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="6" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/>`,
      `<circle cx="8" cy="33" r="2.500" fill="${light}"/><circle cx="29" cy="27" r="2.500" fill="${light}"/>`,
    ].join(''),
  );
}

export function snowball(): Drawing {
  return cutOut(40, 40, [20, 20], () =>
    [
      `<circle cx="20" cy="20" r="19" fill="${tones.blue.line}"/><circle cx="20" cy="20" r="16" fill="#fff"/>`,
      `<path d="M20 36A16 16 0 0 0 36 20C32 28 28 31 20 36Z" fill="${tones.blue.light}"/><circle cx="14" cy="15" r="2.500" fill="${tones.blue.light}"/>`,
    ].join(''),
  );
}

/** A web as wide as a monster. */
export function web(): Drawing {
  // Half of it is 65, which just holds the threads of 60 and half of the widest stroke, 4.
  const size = 130;
  const middle = size / 2;
  // Turns are counted in eighths of a circle, and halves are allowed. For instance, corner(2, 60)
  // gives "65.0 125.0".
  const corner = (turn: number, length: number) => {
    const angle = (Math.PI * turn) / 4;
    return `${(middle + length * Math.cos(angle)).toFixed(1)} ${(middle + length * Math.sin(angle)).toFixed(1)}`;
  };
  const threads = Array.from({ length: 8 }, (_, turn) => `M${middle} ${middle}L${corner(turn, 60)}`);
  // Between two threads the control point lies at only 0.78 of the distance, so each piece sags
  // towards the middle. The eighth piece ends at turn 8, which is the start again.
  const rounds = [20, 38, 55].map(
    (length) =>
      `M${corner(0, length)}${Array.from({ length: 8 }, (_, turn) => `Q${corner(turn + 0.5, length * 0.78)} ${corner(turn + 1, length)}`).join('')}`,
  );
  const stroke = (width: number, colour: string) =>
    `<path d="${threads.join('')}${rounds.join('')}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  return cutOut(size, size, [middle, middle], () =>
    [stroke(8, tones.purple.line), stroke(3.5, '#fff')].join(''),
  );
}
