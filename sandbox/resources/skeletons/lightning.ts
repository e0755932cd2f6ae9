/*
 * Builds one figure in which five copies of a single bolt drawing flash one after another over a
 * slowly turning glow. The table of bolts feeds the bones, the parts and the fades, so a new row
 * there is enough to add a bolt. The bones give each bolt its fixed direction, and the clip
 * changes nothing but its visibility.
 */
import { cutOut, effects } from './cut-outs';
import { at, type Clip, type Drawing, type Figure, type NumberKey } from './rig';

/** Where the bolts strike from, in degrees from straight above, and when. */
const bolts = [
  { name: 'bolt0', turn: 32, start: 0 },
  { name: 'bolt1', turn: -28, start: 0.12 },
  { name: 'bolt2', turn: 68, start: 0.3 },
  { name: 'bolt3', turn: -66, start: 0.38 },
  { name: 'bolt4', turn: 4, start: 0.55 },
];

/** Lightning that strikes from all sides, behind a monster that appears. Its clip is "animation". */
export function lightningFigure(): Figure {
  return {
    drawings: { bolt: bolt(), glow: effects.aura() },
    rig: () => ({
      box: [-200, -120, 400, 360],
      bones: [
        { name: 'root' },
        { name: 'glow', parent: 'root' },
        ...bolts.map(({ name, turn }) => ({ name, parent: 'root', turn })),
      ],
      parts: [
        { name: 'glow', bone: 'glow', drawing: 'glow', scale: 2.2, hidden: true },
        ...bolts.map(({ name }) => ({ name, bone: name, drawing: 'bolt', hidden: true as const })),
      ],
      clips: { animation: strike },
    }),
  };
}

/** Hangs above its bone. */
function bolt(): Drawing {
  const way = 'M64 4L30 84L60 92L24 170L62 176L40 262';
  const line = (colour: string, width: number) =>
    `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linejoin="round" stroke-linecap="round"/>`;
  // The pivot lies 10 units below the picture, so turning the bone swings the whole bolt around
  // that point. The strokes go from widest to narrowest, because each is painted over the one
  // before.
  return cutOut(90, 280, [44, 290], () =>
    [line('#7d4bd8', 20), line('#c9a6ff', 12), line('#ffffff', 6)].join(''),
  );
}

/** Flares up, flickers and is gone. */
function flicker(start: number): NumberKey[] {
  // A start of 0.12 gives keys at 0.12, 0.14, 0.2, 0.24, 0.42 and 1.2. A start has to stay below
  // 0.9 to keep them in order.
  const before = start > 0 ? [at(start, 0, 'hold')] : [];
  return [
    ...before,
    at(start + 0.02, 1),
    at(start + 0.08, 0.3),
    at(start + 0.12, 1),
    at(start + 0.3, 0),
    at(1.2, 0),
  ];
}

const strike: Clip = {
  length: 1.2,
  bones: {
    glow: {
      size: [at(0, 0.3, 0.3, 'slower'), at(0.4, 1, 1), at(1.2, 1, 1)],
      turn: [at(0, 0, 'even'), at(1.2, 20)],
    },
  },
  fades: {
    glow: [at(0, 0.4), at(0.3, 1), at(1.2, 0.9)],
    ...Object.fromEntries(bolts.map(({ name, start }) => [name, flicker(start)])),
  },
};
