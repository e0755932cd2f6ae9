import { hatcheryEggs } from '../pictures/eggs';
import { ink } from '../pictures/look';
import { cutOut, effects, outlined } from './cut-outs';
import { at, type Clip, type Drawing, type Figure, type NumberKey, type Track } from './rig';

/** The eggs of the hatchery break open, by resource path. */
export function spineFigures(): Map<string, Figure> {
  return new Map(
    hatcheryEggs.map((draw, index) => [`Spine/eggBreak${index + 1}/eggBreak${index + 1}`, breaking(draw)]),
  );
}

/** Where an egg breaks, from its left to its right. */
const seam = 'M0 84L16 72L30 90L46 70L62 92L78 72L92 88L106 70L120 82';
const [eggWidth, eggHeight] = [120, 156];

const half = (draw: () => string, isLower: boolean): Drawing =>
  cutOut(eggWidth, eggHeight, [60, 78], () => {
    const edge = isLower ? eggHeight : 0;
    const part = `${seam}V${edge}H0Z`;
    return `<clipPath id="half"><path d="${part}"/></clipPath><g clip-path="url(#half)">${draw()}<path d="${seam}" fill="none" stroke="${ink}" stroke-width="9" stroke-linejoin="round"/></g>`;
  });

/** Light shows through it. */
const crack = (d: string): Drawing =>
  cutOut(
    eggWidth,
    eggHeight,
    [60, 78],
    () =>
      `<g fill="none" stroke-linejoin="round" stroke-linecap="round"><path d="${d}" stroke="${ink}" stroke-width="9"/><path d="${d}" stroke="#fff6b0" stroke-width="4"/></g>`,
  );

const shard = (): Drawing =>
  cutOut(30, 30, [15, 15], () => outlined('<path fill="#fff3d8" d="M5 9L17 4L26 14L18 26L7 21Z"/>', ink));

const shards = Array.from({ length: 9 }, (_, index) => `shard${index}`);
const length = 1;
/** When it gives way. */
const bursts = 0.6;

function breaking(draw: () => string): Figure {
  const shell = ['lower', 'upper', 'whole', 'crack1', 'crack2'];
  return {
    density: 1.5,
    drawings: {
      aura: effects.aura(),
      lower: half(draw, true),
      upper: half(draw, false),
      whole: cutOut(eggWidth, eggHeight, [60, 78], draw),
      crack1: crack('M62 92L46 70L30 90'),
      crack2: crack('M8 80L16 72L30 90L46 70L62 92L78 72L92 88L106 70L112 76M46 70L52 46L42 32M78 72L84 54'),
      shard: shard(),
      puff: effects.puff(),
    },
    rig: () => ({
      box: [-60, -78, 120, 156],
      bones: [
        { name: 'root' },
        { name: 'aura', parent: 'root' },
        { name: 'puff', parent: 'root', y: -80 },
        { name: 'egg', parent: 'root', y: -70 },
        ...shell.map((name) => ({ name, parent: 'egg', y: 70 })),
        ...shards.map((name) => ({ name, parent: 'root' })),
      ],
      parts: [
        { name: 'aura', bone: 'aura', drawing: 'aura', hidden: true },
        { name: 'puff', bone: 'puff', drawing: 'puff', hidden: true },
        ...shell.map((name) => ({ name, bone: name, drawing: name, hidden: true as const })),
        ...shards.map((name) => ({ name, bone: name, drawing: 'shard', hidden: true as const })),
      ],
      clips: { animation: breaks() },
    }),
  };
}

/** It lands, rocks while the cracks run over it, and flies apart in a burst of light. */
function breaks(): Clip {
  const rocks = [at(0.24, 0), at(0.31, 9), at(0.38, -10), at(0.45, 12), at(0.52, -12), at(bursts, 0)];
  const flying = fly();
  return {
    length,
    bones: {
      egg: { turn: rocks },
      upper: {
        move: [at(bursts, 0, 0, 'slower'), at(0.82, 46, 150, 'faster'), at(length, 70, 120)],
        turn: [at(bursts, 0), at(length, -70)],
      },
      lower: { move: [at(bursts, 0, 0, 'slower'), at(0.72, 0, -16), at(length, 0, -10)] },
      aura: {
        size: [
          at(0.1, 0.5, 0.5),
          at(bursts - 0.04, 1.25, 1.25, 'faster'),
          at(0.78, 4.4, 4.4),
          at(length, 5, 5),
        ],
        turn: [at(0, 0, 'even'), at(length, 60)],
      },
      puff: { size: [at(0, 0.6, 0.4, 'slower'), at(0.4, 3.4, 1.3)] },
      ...flying.bones,
    },
    fades: {
      lower: [at(0, 1), at(0.86, 1), at(length, 0)],
      upper: [at(0, 1), at(0.8, 1), at(length, 0)],
      whole: [at(0, 1), at(bursts - 0.02, 1), at(bursts, 0), at(length, 0)],
      crack1: [at(0.06, 0), at(0.09, 1), at(bursts, 1), at(bursts + 0.03, 0), at(length, 0)],
      crack2: [at(0.3, 0), at(0.34, 1), at(bursts, 1), at(bursts + 0.03, 0), at(length, 0)],
      aura: [at(0.1, 0), at(0.3, 0.8), at(0.8, 1), at(length, 0)],
      puff: [at(0, 1), at(0.15, 0.9), at(0.4, 0), at(length, 0)],
      ...flying.fades,
    },
  };
}

function fly() {
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (const [index, name] of shards.entries()) {
    const angle = (Math.PI * (index + 0.5)) / shards.length;
    const [x, y] = [Math.cos(angle) * (190 + 30 * (index % 3)), Math.sin(angle) * 170 - 30];
    bones[name] = {
      move: [at(bursts, 0, 0, 'slower'), at(length, x, y)],
      turn: [at(bursts, 0), at(length, 200 - 60 * index)],
      size: [at(bursts, 0.8, 0.8), at(length, 1.2, 1.2)],
    };
    fades[name] = [at(bursts, 0), at(bursts + 0.03, 1), at(0.88, 1), at(length, 0)];
  }
  return { bones, fades };
}
