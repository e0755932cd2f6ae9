import { effects } from './cut-outs';
import type { Figure } from './rig';
import { effectFigure, type Scene, several, sprite } from './sprites';

/** The light that flashes when a monster wears two, four or six totems of a set. */
export const dragonBonesFigures = () => new Map([['allBones/tzTX/tzTX', figure()]]);

function figure(): Figure {
  return effectFigure(
    { aura: effects.aura(), star: effects.star() },
    { xingxing: flash(4), yueliang: flash(6), taiyang: flash(9) },
    [-50, -50, 100, 100],
  );
}

/** Little stars fly off, the more the better. */
function flash(count: number): Scene {
  const stars = several(count, (share) => {
    const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
    return sprite(
      'star',
      [0.1, { x: 10 * x, y: 10 * y, ease: 'slower' }],
      [0.5, { x: 42 * x, y: 42 * y, turn: 120 }],
      [0.7, { x: 48 * x, y: 48 * y, alpha: 0 }],
    );
  });
  return {
    length: 0.7,
    sprites: [
      sprite(
        'aura',
        [0, { size: 0.1, ease: 'beyond' }],
        [0.25, { size: 0.5, turn: 20 }],
        [0.7, { size: 0.4, turn: 45, alpha: 0 }],
      ),
      ...stars,
    ],
  };
}
