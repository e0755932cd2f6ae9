import { roundBoard } from './buildings/masonry';
import { at, type Clip, type Drawing, type Figure } from './rig';

/** Signs that pop up over a unit in battle, by the name that battles give them. */
const signs = {
  /** Knocked back. */
  ateffect3: 'dashing-away',
  /** The blow did nothing. */
  29: 'shield',
  /** The blow missed. */
  miss: 'wind-face',
} as const;

function captionsFigure(): Figure {
  const names = Object.keys(signs);
  return {
    drawings: Object.fromEntries(
      Object.entries(signs).map(([name, motif]): [string, Drawing] => [name, roundBoard(motif)]),
    ),
    rig: () => ({
      box: [-32, -58, 64, 64],
      bones: [{ name: 'root' }, { name: 'sign', parent: 'root' }],
      parts: names.map((name) => ({ name, bone: 'sign', drawing: name, hidden: true })),
      clips: Object.fromEntries(names.map((name) => [name, popUp(name)])),
    }),
  };
}

function popUp(name: string): Clip {
  return {
    length: 1,
    bones: {
      sign: {
        move: [at(0.25, 0, 30), at(0.6, 0, 34), at(1, 0, 60)],
        size: [at(0, 0.2, 0.2, 'beyond'), at(0.25, 1, 1)],
      },
    },
    fades: { [name]: [at(0, 0), at(0.08, 1), at(0.7, 1), at(1, 0)] },
  };
}

export const dragonBonesFigures = () => new Map([['BattleEffect/BattleText/BattleText', captionsFigure()]]);
