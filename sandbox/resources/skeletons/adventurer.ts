import { playerModelData } from '../../tables/playerModelData';
import { child } from './children';
import { motifCutOut, wood } from './cut-outs';
import type { Gear } from './gear';
import { type Look, monsterFigure } from './monster';
import { at, type Clip, type Figure, withClips } from './rig';

/** What adventurers carry when they are on their way. */
const carried: Readonly<Record<number, Gear['weapon']>> = { 1: 'spear', 2: 'staff' };

/** Only the limbs and clips of a monster are used of this: all that shows is drawn anew. */
const look: Look = { motif: 'boy', form: 'head', looks: 'front', colours: wood, boneid: 0 };

/** Screens show these figures at about a third of their size, so they are made larger than monsters. */
const scale = 3.1;

/** A child of the tribe, as tall as monsters are. */
export function childFigure(id: number, view: 'front' | 'side'): Figure {
  const figure = monsterFigure(look, view === 'side' ? { weapon: carried[id] ?? 'spear' } : {});
  return { ...figure, drawings: { ...figure.drawings, ...child(id, view) } };
}

export function spineFigures(): Map<string, Figure> {
  const rows = Object.entries(playerModelData());
  return new Map(
    rows.flatMap(([id, row]) => [
      [row.front, adventurerFigure(Number(id), 'front')],
      [row.flank, adventurerFigure(Number(id), 'side')],
    ]),
  );
}

/** A player's figure. Seen from the front it greets; from the side it carries its weapon and walks boards. */
function adventurerFigure(id: number, view: 'front' | 'side'): Figure {
  const figure = withClips(childFigure(id, view), ['wait', 'walk']);
  return {
    drawings: { ...figure.drawings, alert: motifCutOut('red-exclamation-mark', 40) },
    // New players choose their figure on a large picture.
    density: 2,
    rig() {
      const { box, bones, parts, clips } = figure.rig();
      const [left, bottom, width, height] = box.map((length) => length * scale);
      return {
        box: [left, bottom, width, height],
        bones: [
          ...bones.map((bone) => (bone.name === 'root' ? { ...bone, scale } : bone)),
          { name: 'alert', parent: 'head', x: 52, y: 62 },
        ],
        parts: [...parts, { name: 'alert', bone: 'alert', drawing: 'alert', hidden: true }],
        clips: { idle: clips.wait, idle1: greeting, walk: clips.walk, jingtan: startled },
      };
    },
  };
}

/** Waves with a little hop. */
const greeting: Clip = {
  length: 1.6,
  bones: {
    mover: {
      move: [at(0.2, 0, 0, 'slower'), at(0.36, 0, 14, 'faster'), at(0.52, 0, 0)],
      size: [at(0.18, 1.08, 0.92), at(0.34, 0.96, 1.05), at(0.56, 1.08, 0.92), at(0.7, 1, 1)],
    },
    head: { turn: [at(0.5, 8), at(0.9, -4), at(1.3, 6)], move: [at(0.8, 0, -2)] },
    armBack: {
      turn: [at(0.3, -85), at(0.5, -55), at(0.7, -88), at(0.9, -55), at(1.1, -88), at(1.3, -60)],
    },
    armFront: { turn: [at(0.4, 20), at(1.2, 16)] },
  },
};

/** Starts back with an exclamation mark. */
const startled: Clip = {
  length: 1.1,
  bones: {
    mover: {
      move: [at(0.08, 0, 0, 'slower'), at(0.24, -10, 26, 'faster'), at(0.4, -12, 0), at(0.8, -12, 0)],
      size: [at(0.08, 1.1, 0.88), at(0.2, 0.9, 1.12), at(0.44, 1.12, 0.88), at(0.58, 1, 1)],
    },
    torso: { turn: [at(0.24, 12), at(0.8, 6)] },
    head: { turn: [at(0.24, 8), at(0.8, 4)] },
    armFront: { turn: [at(0.2, 70), at(0.8, 50)] },
    armBack: { turn: [at(0.2, -80), at(0.8, -50)] },
    alert: {
      size: [at(0.1, 0.2, 0.2, 'beyond'), at(0.3, 1, 1)],
      turn: [at(0.3, -12), at(0.5, 8), at(0.7, 0)],
    },
  },
  fades: { alert: [at(0.1, 0), at(0.16, 1), at(0.85, 1)] },
};
