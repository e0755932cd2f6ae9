import { BulidPlayerData } from '../../tables/BulidPlayerData';
import { childFigure } from './adventurer';
import { effects, motifCutOut } from './cut-outs';
import { at, type Figure, type NumberKey, withClips } from './rig';

/** Who leads the teams that are sent out, and the hourglass that counts down until they are back. */
export function dragonBonesFigures(): Map<string, Figure> {
  const leaders = Object.values(BulidPlayerData()).map(({ BId }): [string, Figure] => {
    const name = `zhujue${BId}`;
    return [`seletePlayer/${name}/${name}`, leader(BId)];
  });
  return new Map([...leaders, ['allBones/zhuchengshalou/zhuchengshalou', hourglass()]]);
}

/** The child stands in one way or the other while the team rests. */
function leader(id: number): Figure {
  const figure = withClips(childFigure(id, 'side'), ['walk', 'wait', 'win']);
  const rig = figure.rig();
  const { walk, wait, win } = rig.clips;
  return { ...figure, density: 1, rig: () => ({ ...rig, clips: { walk, jianyu1: wait, jianyu2: win } }) };
}

/** It is turned over each time that it has run through. */
function hourglass(): Figure {
  const length = 5;
  const turns: NumberKey[] = [at(0, 0), at(2, 0), at(2.5, 180), at(4.5, 180), at(length, 360)];
  return {
    drawings: {
      glow: effects.aura('green'),
      glass: motifCutOut('hourglass-not-done', 104, { pivot: [0.5, 0.5] }),
    },
    rig: () => ({
      box: [-60, -60, 120, 120],
      bones: [{ name: 'root' }, { name: 'glow', parent: 'root' }, { name: 'glass', parent: 'root' }],
      parts: [
        { name: 'glow', bone: 'glow', drawing: 'glow', scale: 0.7 },
        { name: 'glass', bone: 'glass', drawing: 'glass' },
      ],
      clips: {
        lvshalou: {
          length,
          bones: {
            glow: { turn: [at(0, 0, 'even'), at(length, 60)] },
            glass: {
              turn: turns,
              size: [at(2, 1, 1), at(2.25, 1.12, 1.12), at(2.5, 1, 1), at(4.5, 1, 1), at(4.75, 1.12, 1.12)],
            },
          },
        },
      },
    }),
  };
}
