/*
 * Builds five figures, each a set of cut-out drawings with a skeleton and timed clips, and returns
 * them by resource path for index.ts to collect. The ball, the cards and the chests share one list
 * of eight star parts and one helper that works out how those stars fly. A figure calculates its
 * star tracks once and spreads them into a clip beside the tracks of its own bones. Bones, parts
 * and tracks are tied together by name alone, so a star has to be called the same in all of them.
 */
import { cardBack, cardFace, cardSize } from '../pictures/fate-cards';
import { tones } from '../pictures/look';
import { chest } from '../pictures/signs';
import { cutOut, effects, motifCutOut } from './cut-outs';
import { at, type Clip, type Figure, type NumberKey, type Track } from './rig';

/** The fate cards, the crystal ball that turns them over, and the chests that they bring. */
export function spineFigures(): Map<string, Figure> {
  return new Map([
    ['Spine/fateBall/fateBall', ball()],
    ['Spine/fateCard1/fateCard1', card('sun-with-face')],
    ['Spine/fateCard2/fateCard2', card('full-moon-face')],
    ['Spine/fateChest1/fateChest1', reward('blue')],
    ['Spine/fateChest2/fateChest2', reward('purple')],
  ]);
}

const sparks = ['spark0', 'spark1', 'spark2', 'spark3', 'spark4', 'spark5', 'spark6', 'spark7'];
/**
 * All stars use the drawing under the key "star", so a figure that takes these parts has to supply
 * it. They start hidden and need the fades of a clip to be seen; animation1 of the ball has none
 * for them.
 */
const hiddenSparks = sparks.map((name) => ({ name, bone: name, drawing: 'star', hidden: true as const }));

/** Little stars fly out in a ring and fade. */
function burst(
  start: number,
  end: number,
  width: number,
  height: number,
): Required<Pick<Clip, 'bones' | 'fades'>> {
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (const [index, name] of sparks.entries()) {
    // The half step keeps the stars off the axes: the first of eight is at 22.5 degrees, the next
    // at 67.5. With a width of 190 and a height of 130 the first flies from about (88, 25) to
    // (176, 50).
    const angle = (2 * Math.PI * (index + 0.5)) / sparks.length;
    const [x, y] = [width * Math.cos(angle), height * Math.sin(angle)];
    bones[name] = {
      move: [at(start, 0.5 * x, 0.5 * y, 'slower'), at(end, x, y)],
      turn: [at(end, 160)],
      size: [at(start, 1.6, 1.6), at(end, 0.7, 0.7)],
    };
    // Unseen until the start, full 0.05 s later, fading from the midpoint on. A burst from 0.25 to
    // 0.8 has its keys at 0, 0.25, 0.3, 0.525 and 0.8; one of 0.1 s or less would put them out of
    // order.
    fades[name] = [at(0, 0), at(start, 0), at(start + 0.05, 1), at((start + end) / 2, 1), at(end, 0)];
  }
  return { bones, fades };
}

/** Hovers and glows until it is tapped; then it flares up. */
function ball(): Figure {
  // The stars leave while the ball swells from 0.82 at 0.12 s to 1.3 at 0.35 s, and they are gone
  // 0.05 s before animation2 ends.
  const flare = burst(0.25, 0.8, 190, 130);
  return {
    drawings: {
      glow: effects.aura('purple'),
      star: effects.star(),
      ball: motifCutOut('crystal-ball', 132, { pivot: [0.5, 0.5], dark: '#2b1c63' }),
    },
    rig: () => ({
      box: [-70, -70, 140, 140],
      bones: [{ name: 'root' }, ...['glow', 'ball', ...sparks].map((name) => ({ name, parent: 'root' }))],
      parts: [
        { name: 'glow', bone: 'glow', drawing: 'glow', scale: 1.3 },
        ...hiddenSparks,
        { name: 'ball', bone: 'ball', drawing: 'ball' },
      ],
      clips: {
        animation1: {
          length: 2.4,
          bones: {
            ball: { move: [at(0, 0, 0), at(1.2, 0, 10), at(2.4, 0, 0)] },
            glow: {
              turn: [at(0, 0, 'even'), at(2.4, 30)],
              size: [at(0, 0.9, 0.9), at(1.2, 1.08, 1.08), at(2.4, 0.9, 0.9)],
            },
          },
        },
        animation2: {
          length: 0.85,
          bones: {
            ...flare.bones,
            ball: {
              size: [at(0, 1, 1), at(0.12, 0.82, 0.82, 'slower'), at(0.35, 1.3, 1.3), at(0.85, 0.2, 0.2)],
            },
            glow: {
              size: [at(0, 1, 1), at(0.12, 0.8, 0.8, 'slower'), at(0.5, 2.2, 2.2), at(0.85, 2.6, 2.6)],
            },
          },
          fades: {
            ...flare.fades,
            ball: [at(0, 1), at(0.45, 1), at(0.85, 0)],
            glow: [at(0, 1), at(0.4, 1), at(0.85, 0)],
          },
        },
      },
    }),
  };
}

/** Lies face down at first, and turns over. */
function card(sign: string): Figure {
  const [width, height] = cardSize;
  const middle = [width / 2, height / 2] as const;
  const shine = burst(0.42, 1, 190, 220);
  return {
    drawings: {
      star: effects.star(),
      face: cutOut(width, height, middle, () => cardFace(sign)),
      back: cutOut(width, height, middle, cardBack),
    },
    // The turn is done by width alone: the back narrows to 0.01 at 0.38 s, where the fades swap it
    // for a face just as narrow and as high, which then widens. Size and fade keys have to move
    // together, or the swap shows. The back is marked hidden, yet the clip opens with it at 1 and
    // the face at 0.
    rig: () => ({
      box: [-width / 2, -height / 2, width, height],
      bones: [{ name: 'root' }, ...['face', 'back', ...sparks].map((name) => ({ name, parent: 'root' }))],
      parts: [
        ...hiddenSparks,
        { name: 'face', bone: 'face', drawing: 'face' },
        { name: 'back', bone: 'back', drawing: 'back', hidden: true },
      ],
      clips: {
        animation: {
          length: 1,
          bones: {
            ...shine.bones,
            back: { size: [at(0, 1, 1), at(0.12, 1.06, 1.06, 'faster'), at(0.38, 0.01, 1.1)] },
            face: {
              size: [at(0, 0.01, 1.1), at(0.38, 0.01, 1.1, 'slower'), at(0.62, 1.06, 1.06), at(0.8, 1, 1)],
            },
          },
          fades: {
            ...shine.fades,
            back: [at(0, 1), at(0.37, 1), at(0.38, 0), at(1, 0)],
            face: [at(0, 0), at(0.37, 0), at(0.38, 1), at(1, 1)],
          },
        },
      },
    }),
  };
}

/** Drops into its card. */
function reward(tone: 'blue' | 'purple'): Figure {
  const closed = chest(tones[tone], false);
  const scale = 1.25;
  const [width, height] = [scale * closed.width, scale * closed.height];
  // Starts at 0.3 s, when the chest reaches the ground and is squashed to 1.2 by 0.8.
  const shine = burst(0.3, 0.8, 80, 60);
  return {
    drawings: {
      glow: effects.aura(),
      star: effects.star(),
      chest: cutOut(
        width,
        height,
        [width / 2, height / 2],
        () => `<g transform="scale(${scale})">${closed.draw()}</g>`,
      ),
    },
    rig: () => ({
      box: [-width / 2, -height / 2, width, height],
      bones: [{ name: 'root' }, ...['glow', 'chest', ...sparks].map((name) => ({ name, parent: 'root' }))],
      parts: [
        { name: 'glow', bone: 'glow', drawing: 'glow', scale: 0.75 },
        ...hiddenSparks,
        { name: 'chest', bone: 'chest', drawing: 'chest' },
      ],
      clips: {
        animation: {
          length: 0.8,
          bones: {
            ...shine.bones,
            glow: { size: [at(0, 0.1, 0.1), at(0.3, 0.2, 0.2, 'slower'), at(0.6, 1.2, 1.2), at(0.8, 1, 1)] },
            chest: {
              move: [at(0, 0, 90, 'faster'), at(0.3, 0, 0)],
              size: [at(0, 0.7, 0.7), at(0.3, 1.2, 0.8, 'slower'), at(0.45, 0.92, 1.1), at(0.6, 1, 1)],
            },
          },
          fades: {
            ...shine.fades,
            glow: [at(0, 0), at(0.3, 0), at(0.45, 1), at(0.8, 1)],
            chest: [at(0, 0), at(0.1, 1), at(0.8, 1)],
          },
        },
      },
    }),
  };
}
