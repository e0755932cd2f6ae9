/*
 * Makes one figure with a clip for each kind of badge, all from a single table. Each row gives a
 * drawing and a scene of the same name, so a new row is enough for a new badge. The arrow is one
 * drawing that all the scenes share.
 */
import { ink, sticker, type ToneName, tones } from '../pictures/look';
import { cutOut } from './cut-outs';
import type { Drawing, Figure } from './rig';
import { effectFigure, type Scene, several, sprite, streaming } from './sprites';

/** What strengthens the team of an adventure, by the names of the clips. */
const badges: Record<string, readonly [tone: ToneName, sign: string]> = {
  jiaxue: ['red', 'red-heart'],
  jiagong: ['orange', 'crossed-swords'],
  jiafafang: ['purple', 'crystal-ball'],
  jiawufang: ['blue', 'shield'],
};

export const dragonBonesFigures = () => new Map([['Copy/badges/badges', figure()]]);

/**
 * The discs move up by 2 each as they get smaller. The two coloured ones meet at the top, at 7,
 * but end at 77 and 73, which leaves a darker rim below.
 */
function badge(tone: ToneName, sign: string): Drawing {
  const { light, main, dark } = tones[tone];
  return cutOut(
    84,
    84,
    [42, 42],
    () =>
      `<circle cx="42" cy="44" r="39" fill="${ink}"/><circle cx="42" cy="42" r="35" fill="${dark}"/><circle cx="42" cy="40" r="33" fill="${main}"/><path d="M16 32A28 28 0 0 1 42 13" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round"/>` +
      sticker(sign, 19, 17, 46, ink, 2.5),
  );
}

function arrow(): Drawing {
  const { light, main, line } = tones.green;
  // Drawn twice: the stroke of 5 adds 2.5 on each side as an edge, and still fits the width of 28.
  const shape = 'M14 4L25 16H19V27H9V16H3Z';
  return cutOut(
    28,
    32,
    [14, 16],
    () =>
      `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/><path d="M14 6L21 14H8Z" fill="${light}"/>`,
  );
}

/** Each badge breathes, and arrows rise beside it. */
function figure(): Figure {
  const length = 1.2;
  // The badge ends at the size it began with, and the arrows are clear at both ends of their way,
  // so neither shows a jump on repeating.
  const scene = (name: string): Scene => ({
    length,
    sprites: [
      sprite(
        name,
        [0, { size: 1, ease: 'smooth' }],
        [0.6, { size: 1.07, ease: 'smooth' }],
        [length, { size: 1 }],
      ),
      ...several(2, (share) =>
        streaming(
          'arrow',
          length,
          share,
          [0, { x: 24 + 12 * share, y: -24, alpha: 0 }],
          [0.3, { y: -8, alpha: 1 }],
          [0.7, { y: 10, alpha: 1 }],
          [1, { y: 26, alpha: 0 }],
        ),
      ),
    ],
  });
  const names = Object.keys(badges);
  return effectFigure(
    { ...Object.fromEntries(names.map((name) => [name, badge(...badges[name])])), arrow: arrow() },
    Object.fromEntries(names.map((name) => [name, scene(name)])),
    [-42, -42, 84, 84],
  );
}
