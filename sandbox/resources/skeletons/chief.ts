/*
 * Builds the goat from the common monster figure with clips of its own, and two pointing hands as
 * effects that follow a list of timed places. The map's keys are the names under which the figures
 * are handed out.
 */
import { motifCutOut } from './cut-outs';
import { monsterFigure } from './monster';
import { at, type Clip, type Figure, withClips } from './rig';
import { effectFigure, sprite } from './sprites';

/** The goat that led the village before the doctor came, and two hands that show what to do. */
export function dragonBonesFigures(): Map<string, Figure> {
  return new Map([
    ['allBones/Leader/Leader', chief()],
    ['allBones/buzhenyindao/buzhenyindao', hand('yindao', [at(0.9, 90, 40), at(1.2, 90, 40)])],
    ['allBones/anxia/anxia', hand('anxia', [at(0.3, 0, -12), at(0.6, 0, 0)])],
  ]);
}

/**
 * The rig is wrapped rather than changed: each call takes the goat's rig and adds `talk` under two
 * names, which share one object.
 */
function chief(): Figure {
  const colours = { main: '#d9d2c5', light: '#fff6df', dark: '#5c4a3a' };
  const goat = monsterFigure({ motif: 'goat', form: 'whole', looks: 'left', colours, boneid: 0 }, {});
  const figure = withClips(goat, ['wait']);
  return {
    ...figure,
    rig() {
      const rig = figure.rig();
      return { ...rig, clips: { ...rig.clips, talk, singsong: talk } };
    },
  };
}

/**
 * Moves the bones `torso` and `mover`, so the monster's rig must have both.
 */
const talk: Clip = {
  length: 1.2,
  bones: {
    torso: { turn: [at(0.2, 6), at(0.6, -5), at(0.9, 4)] },
    mover: { move: [at(0.3, 0, 6), at(0.6, 0, 0)] },
  },
};

/** A hand that goes along a way. */
function hand(name: string, way: readonly (readonly [time: number, x: number, y: number])[]): Figure {
  // The last time is the length, so `way` must not be empty.
  const length = way.at(-1)![0];
  const places = way.map(([time, x, y]) => [time, { x, y }] as const);
  return effectFigure(
    { hand: motifCutOut('backhand-index-pointing-up', 64, { pivot: [0.45, 0.1] }) },
    { [name]: { length, sprites: [sprite('hand', [0, { x: 0, y: 0 }], ...places)] } },
    [-32, -64, 64, 64],
  );
}
