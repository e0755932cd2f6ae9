import { effects } from './cut-outs';
import { at, type Clip, type Figure, type NumberKey, type Track } from './rig';

const stars = Array.from({ length: 8 }, (_, index) => `star${index}`);

/** The lights in which monsters change their form, by resource path. */
export function spineFigures(): Map<string, Figure> {
  return new Map([
    ['Spine/evolution1/evolution1', lights({ animation1: gather, animation2: burst })],
    ['Spine/evolution2/evolution2', lights({ animation1: glory })],
  ]);
}

function lights(clips: Record<string, Clip>): Figure {
  return {
    drawings: { aura: effects.aura(), star: effects.star() },
    rig: () => ({
      box: [-90, -90, 180, 180],
      bones: [{ name: 'root' }, ...['aura', ...stars].map((name) => ({ name, parent: 'root' }))],
      parts: [
        { name: 'aura', bone: 'aura', drawing: 'aura', hidden: true },
        ...stars.map((name) => ({ name, bone: name, drawing: 'star', hidden: true as const })),
      ],
      clips,
    }),
  };
}

/** The stars leave a ring for another one, one a little after the other. */
function travel(from: number, to: number, seconds: number, pause = 0) {
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (const [index, name] of stars.entries()) {
    const angle = (2 * Math.PI * index) / stars.length;
    const [x, y] = [Math.cos(angle), Math.sin(angle)];
    const [start, end] = [pause * index, pause * index + seconds];
    bones[name] = {
      move: [at(start, from * x, from * y, from > to ? 'faster' : 'slower'), at(end, to * x, to * y)],
      size: [at(start, 1.6, 1.6), at(end, 1, 1)],
      turn: [at(end, 180)],
    };
    fades[name] = [at(start, 0), at(start + 0.1, 1), at(end - 0.1, 1), at(end, 0)];
  }
  return { bones, fades };
}

const inwards = travel(170, 14, 0.6, 0.08);

/** Stars fly into a light that grows until nothing else is seen. */
const gather: Clip = {
  length: 1.4,
  bones: {
    ...inwards.bones,
    aura: {
      size: [at(0, 0.2, 0.2), at(1, 0.9, 0.9, 'faster'), at(1.4, 3, 3)],
      turn: [at(0, 0, 'even'), at(1.4, 90)],
    },
  },
  fades: { ...inwards.fades, aura: [at(0, 0), at(0.3, 0.7), at(1.4, 1)] },
};

const outwards = travel(20, 190, 0.8);

/** The light bursts and leaves what it has made. */
const burst: Clip = {
  length: 0.9,
  bones: {
    ...outwards.bones,
    aura: { size: [at(0, 3, 3, 'slower'), at(0.9, 3.6, 3.6)], turn: [at(0, 90), at(0.9, 120)] },
  },
  fades: { ...outwards.fades, aura: [at(0, 1), at(0.9, 0)] },
};

const rising = travel(60, 130, 1.1, 0.1);

/** Shines around the new form. */
const glory: Clip = {
  length: 2,
  bones: {
    ...rising.bones,
    aura: {
      size: [at(0, 0.8, 0.8, 'slower'), at(0.5, 1.5, 1.5), at(2, 1.5, 1.5)],
      turn: [at(0, 0, 'even'), at(2, 60)],
    },
  },
  fades: { ...rising.fades, aura: [at(0, 0), at(0.3, 0.6), at(1.4, 0.6), at(2, 0)] },
};
