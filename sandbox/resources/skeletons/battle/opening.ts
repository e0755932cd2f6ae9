/*
 * Builds the one figure that opens a battle: five blue letters drop in one after another, then
 * shrink towards the middle as three larger gold signs burst out among rays, a ring, a flash and
 * stars. Letter outlines become drawings, and two helpers time one sprite for each of them under
 * the same name. The change from the first cry to the second hangs on one shared moment, from
 * which both halves count, while the end stays fixed at 2.3 seconds.
 */
import { type Tone, tones } from '../../pictures/look';
import { cutOut, effects } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Sprite, several, sprite } from '../sprites';
import { flash, ring } from './drawings';

/** The strokes of the letters, each 40 wide and 62 high. */
const letters = {
  R: 'M9 56V7H21A13.5 13.5 0 0 1 21 34H9M21 34L33 56',
  E: 'M32 7H9V56H32M9 31H27',
  A: 'M5 56L20 7L35 56M11 40H29',
  D: 'M9 7V56H14A24.5 24.5 0 0 0 14 7Z',
  Y: 'M5 7L20 31L35 7M20 31V56',
  G: 'M35 16A16 25 0 1 0 35 47V34H25',
  O: 'M20 7A15 24.5 0 1 0 20 56A15 24.5 0 1 0 20 7Z',
  mark: 'M20 7V35M20 54V55',
};

/**
 * Strokes one path four times, wide to narrow: the edge shifted down by 4, the edge itself, the
 * body and a light streak. Later strokes cover earlier ones, so the order matters; the body at 12
 * leaves 3.5 of the 19 wide edge showing on either side.
 */
function letter(name: keyof typeof letters, size: number, { light, main, line }: Tone): Drawing {
  const stroke = (width: number, colour: string, dy = 0) =>
    `<path d="${letters[name]}" transform="translate(8 ${8 + dy})" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  // The 40 by 62 letter gets 8 on every side and 4 more below for the shifted edge. At size 1.35
  // that makes 75.6 by 110.7.
  const [width, height] = [56 * size, 82 * size];
  return cutOut(width, height, [width / 2, height / 2], () =>
    [
      `<g transform="scale(${size})">`,
      stroke(19, line, 4),
      stroke(19, line),
      stroke(12, main),
      stroke(5, light, -1.5),
      '</g>',
    ].join(''),
  );
}

const ready = ['R', 'E', 'A', 'D', 'Y'] as const;
const go = ['G', 'O', 'mark'] as const;
/** When the battle cry takes the place of the question. */
const turn = 0.95;

/**
 * Falls from 130 above, squashes on landing, hops by 14 and settles 0.36 after its start. That
 * must come before the gathering at 0.83; the last letter starts at 0.28 and rests at 0.64.
 */
function drops(name: string, x: number, start: number): Sprite {
  return sprite(
    name,
    [start, { x, y: 130, size: [0.8, 1.25], alpha: 0, ease: 'faster' }],
    [start + 0.05, { alpha: 1, ease: 'faster' }],
    [start + 0.16, { y: 0, size: [1.2, 0.75], ease: 'slower' }],
    [start + 0.26, { y: 14, size: [0.95, 1.06] }],
    [start + 0.36, { y: 0, size: 1 }],
    [turn - 0.12, { ease: 'faster' }],
    [turn, { x: 0.3 * x, size: 0.3, alpha: 0 }],
  );
}

/**
 * Starts close to the middle at a fifth of its place, shoots 15 percent too far and comes back.
 * For x = -94 that means -18.8, then -108.1, then -94.
 */
function shouts(name: string, x: number, tilt: number): Sprite {
  return sprite(
    name,
    [turn, { x: 0.2 * x, size: 0.2, turn: tilt, ease: 'slower' }],
    [turn + 0.13, { x: 1.15 * x, size: 1.25 }],
    [turn + 0.24, { x, size: 0.95 }],
    [turn + 0.32, { size: 1 }],
    [turn + 0.6, { y: 4, turn: tilt * 0.6 }],
    [2.3, { y: 0, turn: tilt }],
  );
}

/** "Ready? Go!" Its event tells that it may fly off. */
function readyGo(): Figure {
  // The names given to the drawings here are the ones the sprites ask for, hence "go" before G, O
  // and mark. The event at 1.75 comes just after the stars have faded at 1.7.
  return effectFigure(
    {
      rays: effects.aura(),
      ring: ring('orange', 220),
      flash: flash('orange', 300),
      ...Object.fromEntries(ready.map((name) => [name, letter(name, 1.35, tones.blue)])),
      ...Object.fromEntries(go.map((name) => [`go${name}`, letter(name, 2.3, tones.gold)])),
      star: effects.star(),
    },
    {
      animation: {
        length: 2.3,
        sprites: [
          ...ready.map((name, index) => drops(name, 68 * (index - 2), 0.07 * index)),
          sprite(
            'rays',
            [turn, { size: 0.6, alpha: 0 }],
            [turn + 0.1, { size: 2.1, alpha: 0.9 }],
            [2.3, { size: 2.3, turn: 50 }],
          ),
          sprite('ring', [turn, { size: 0.4, ease: 'slower' }], [turn + 0.4, { size: 2.2, alpha: 0 }]),
          sprite(
            'flash',
            [turn, { size: 0.3, alpha: 1, ease: 'slower' }],
            [turn + 0.1, { size: 1.1 }],
            [turn + 0.24, { size: 1, turn: 6 }],
            [2.3, { turn: 10 }],
          ),
          shouts('goG', -94, 8),
          shouts('goO', 20, -3),
          shouts('gomark', 112, -10),
          ...several(10, (share) => {
            // A point on the unit circle; the stars stretch it to an oval of 260 by 130 and sink
            // by 40 while they fade.
            const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
            return sprite(
              'star',
              [turn, { x: 60 * x, y: 40 * y, size: 1.6, alpha: 0, ease: 'slower' }],
              [turn + 0.05, { alpha: 1, ease: 'slower' }],
              [turn + 0.5, { x: 260 * x, y: 130 * y, turn: 200 }],
              [turn + 0.75, { y: 130 * y - 40, alpha: 0 }],
            );
          }),
        ],
        events: { go: [1.75] },
      },
    },
    [-240, -110, 480, 220],
  );
}

export const spineFigures = () => new Map([['Spine/readygo/readygo', readyGo()]]);
