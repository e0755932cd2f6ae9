import { ink, sticker, type Tone, tones } from '../../pictures/look';
import { cutOut, motifCutOut, outlined } from '../cut-outs';
import type { Drawing } from '../rig';
import { roundBoard } from './masonry';
import { flickers, type Motion, rises, swings, waves } from './motions';

/** A part of a building that moves by itself. Its place is given in the picture of the building. */
export interface Moving {
  drawing: Drawing;
  x: number;
  y: number;
  motion: Motion;
  behind?: true;
}

export interface Building {
  body: string;
  moving?: readonly Moving[];
}

/** The ground in the picture of a building, which is 240 wide. */
export const ground = 210;

/** A board that tells what a building is for, and swings. */
export function board(name: string, x: number, y: number, size = 1): Moving {
  return { drawing: roundBoard(name, size), x, y: y - 28 * size, motion: swings(5) };
}

/** On a pole that stands at a point. */
export function flag(x: number, y: number, { main, dark }: Tone, behind?: true): Moving {
  const drawing = cutOut(58, 58, [7, 54], () =>
    outlined(
      `<path fill="${main}" d="M7 7q22-6 44 2l-10 11 10 13q-22 6-44 0z"/><path fill="${tones.wood.main}" d="M5 5h5v50h-5z"/>`,
      ink,
    ).concat(`<path fill="${dark}" opacity=".5" d="M10 25q20 6 34 1l6 7q-20 5-40 0z"/>`),
  );
  return { drawing, x, y, motion: waves, behind };
}

/** Rises in front of the house. */
export function vapour(x: number, y: number, colour: string): Moving[] {
  const drawing = cutOut(
    44,
    40,
    [22, 20],
    () =>
      `<path fill="${colour}" opacity=".85" d="M10 32a9 9 0 0 1-2-17 11 11 0 0 1 19-8 10 10 0 0 1 12 12 8 8 0 0 1-3 13z"/>`,
  );
  return [
    { drawing, x, y, motion: rises(0, 26, 66) },
    { drawing, x, y, motion: rises(1, 22, 66) },
  ];
}

/** Rises behind the roof. */
export function smoke(x: number, y: number): Moving[] {
  return vapour(x, y, '#fff').map((puff) => ({ ...puff, behind: true }));
}

export function fire(x: number, y: number, size: number): Moving {
  return { drawing: motifCutOut('fire', size), x, y, motion: flickers };
}

/** A thing beside the house that breathes a little. */
export function thing(name: string, x: number, y: number, size: number, motion: Motion = swings(2)): Moving {
  return { drawing: motifCutOut(name, size), x, y, motion };
}

/** A drawing of the set that stands still. */
export function set(name: string, x: number, bottom: number, size: number): string {
  return sticker(name, x - size / 2, bottom - size * 0.94, size, ink, 2.5);
}
