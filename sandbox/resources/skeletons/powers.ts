/*
 * Builds one figure from two drawings and two clips that share them. The first clip leaves the
 * aura at size 0.65 and turn 45, exactly where the second picks it up, so playing one after the
 * other shows no jump; change these values together.
 */
import { effects } from './cut-outs';
import type { Figure } from './rig';
import { effectFigure, type Scene, several, sprite, streaming } from './sprites';

/** The light around a crystal's power: it flares up, and trails stars while the power flies to its button. */
export const dragonBonesFigures = () => new Map([['allBones/zhudibuff/zhudibuff', figure()]]);

function figure(): Figure {
  return effectFigure(
    { aura: effects.aura('blue'), star: effects.star() },
    { hdbuff: flare(), feixing: flight() },
    [-60, -60, 120, 120],
  );
}

function flare(): Scene {
  const stars = several(8, (share) => {
    // A point on the unit circle, scaled by each key into a growing ring: a share of 0.25 gives x
    // 0 and y 1, so that star moves along y from 24 to 90.
    const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
    return sprite(
      'star',
      [0.1, { x: 24 * x, y: 24 * y, ease: 'slower' }],
      [0.4, { x: 78 * x, y: 78 * y, turn: 120 }],
      [0.55, { x: 90 * x, y: 90 * y, alpha: 0 }],
    );
  });
  return {
    length: 0.6,
    sprites: [
      sprite(
        'aura',
        [0, { size: 0.2, ease: 'beyond' }],
        [0.25, { size: 1, turn: 20 }],
        [0.6, { size: 0.65, turn: 45 }],
      ),
      ...stars,
    ],
  };
}

function flight(): Scene {
  const length = 0.6;
  return {
    length,
    sprites: [
      sprite(
        'aura',
        [0, { size: 0.65, turn: 45 }],
        [0.3, { size: 0.75 }],
        [length, { size: 0.65, turn: 75 }],
      ),
      ...several(5, (share, index) =>
        streaming(
          'star',
          length,
          share,
          [0, { x: 0, y: 0, size: 1 }],
          [1, { x: -50 + 25 * index, y: -70, size: 0.3, turn: 180, alpha: 0 }],
        ),
      ),
    ],
  };
}
