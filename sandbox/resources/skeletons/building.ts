import { growing, lasting } from './buildings';
import { round } from './buildings/motions';
import type { Building } from './buildings/parts';
import { cutOut } from './cut-outs';
import { at, type Clip, type Figure, type Part } from './rig';

const folder = 'homeScene/Home_amphibious_scene/';

/** All buildings of the town by resource path. They grow with their level in three tiers. */
export function spineFigures(): Map<string, Figure> {
  const found = new Map<string, Figure>();
  for (const tier of [1, 2, 3]) {
    for (const [type, build] of Object.entries(growing)) {
      const number = `${type}0${tier}`;
      found.set(`${folder}${number}/${number}`, buildingFigure(build(tier)));
    }
  }
  for (const [path, build] of Object.entries(lasting)) found.set(folder + path, buildingFigure(build()));
  return found;
}

/** Where a building touches the ground, in its picture. */
const [middle, ground] = [120, 210];

/** Breathes a little, while its parts move each in its own way. */
function buildingFigure({ body, moving = [] }: Building): Figure {
  const names = moving.map((_, i) => `part${i}`);
  const part = (i: number): Part => {
    const { motion } = moving[i];
    return { name: names[i], bone: names[i], drawing: names[i], ...(motion.fade && { hidden: true }) };
  };
  const parts = moving.map((_, i) => part(i));
  const life: Clip = {
    length: round,
    bones: {
      middle: { size: [at(0.6, 1.006, 0.988), at(1.2, 1, 1), at(1.8, 1.006, 0.988)] },
      ...Object.fromEntries(moving.map(({ motion }, i) => [names[i], motion.track])),
    },
    fades: Object.fromEntries(
      moving.flatMap(({ motion }, i) => (motion.fade ? [[names[i], motion.fade]] : [])),
    ),
  };
  return {
    drawings: {
      body: cutOut(2 * middle, 230, [middle, ground], () => shadow + body),
      ...Object.fromEntries(moving.map(({ drawing }, i) => [names[i], drawing])),
    },
    rig: () => ({
      box: [-middle, 0, 2 * middle, ground],
      bones: [
        { name: 'root' },
        { name: 'middle', parent: 'root' },
        ...moving.map(({ x, y }, i) => ({ name: names[i], parent: 'middle', x: x - middle, y: ground - y })),
      ],
      parts: [
        ...parts.filter((_, i) => moving[i].behind),
        { name: 'body', bone: 'middle', drawing: 'body' },
        ...parts.filter((_, i) => !moving[i].behind),
      ],
      clips: { animation: life },
    }),
  };
}

/** What a building throws on whatever ground it stands. */
const shadow =
  '<ellipse cx="120" cy="211" rx="112" ry="13" fill="#3d2a12" opacity=".2"/><ellipse cx="120" cy="211" rx="92" ry="9" fill="#3d2a12" opacity=".16"/>';
