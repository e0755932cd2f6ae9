/*
 * Turns descriptions of buildings into figures with a skeleton. `piecesOf` makes the drawings,
 * bones, parts and clip of one building. `buildingFigure` wraps them as they are, while
 * `buildingsFigure` merges several into one skeleton, hides all parts and lets each clip show its
 * own.
 */
import { growing, lasting } from './buildings';
import { round } from './buildings/motions';
import type { Building } from './buildings/parts';
import { cutOut } from './cut-outs';
import { at, type Bone, type Clip, type Figure, type Part } from './rig';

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
function buildingFigure(building: Building): Figure {
  const { drawings, bones, parts, clip } = piecesOf(building);
  return {
    drawings,
    rig: () => ({
      box: [-middle, 0, 2 * middle, ground],
      bones: [{ name: 'root' }, ...bones],
      parts,
      clips: { animation: clip },
    }),
  };
}

/** Buildings on a map share a skeleton: each is seen in the animation of its name, at its size. */
export function buildingsFigure(
  buildings: Record<string, { building: Building; size: number; lift?: number }>,
  foot: number,
): Figure {
  const all = Object.entries(buildings).map(([name, { building, size, lift = 0 }]) => {
    // The name becomes a prefix for drawings, bones and parts. Without it the `body` and `part0`
    // of two buildings would overwrite each other in the merged figure.
    const pieces = piecesOf(building, name);
    const place = { name, parent: 'root', y: foot + lift, scale: size };
    return { ...pieces, name, bones: [place, ...pieces.bones] };
  });
  return {
    drawings: Object.assign({}, ...all.map(({ drawings }) => drawings)),
    rig: () => ({
      box: [-middle / 2, foot, middle, ground / 2],
      bones: [{ name: 'root' }, ...all.flatMap(({ bones }) => bones)],
      parts: all.flatMap(({ parts }) => parts.map((part) => ({ ...part, hidden: true as const }))),
      clips: Object.fromEntries(
        all.map(({ name, parts, clip }) => [name, { ...clip, fades: seen(parts, clip) }]),
      ),
    }),
  };
}

function seen(parts: readonly Part[], { fades = {} }: Clip): Clip['fades'] {
  // A part with a fade of its own keeps it; the others get full opacity from 0 to `round`, since
  // they are hidden by default here.
  return Object.fromEntries(parts.map(({ name }) => [name, fades[name] ?? [at(0, 1), at(round, 1)]]));
}

function piecesOf({ body, moving = [] }: Building, name = '') {
  const parent = name || 'root';
  const [whole, all] = [`${name}body`, `${name}middle`];
  const names = moving.map((_, i) => `${name}part${i}`);
  const parts = moving.map(
    ({ motion }, i): Part => ({
      name: names[i],
      bone: names[i],
      drawing: names[i],
      ...(motion.fade && { hidden: true }),
    }),
  );
  // The body swells by 0.6 percent in width and sinks by 1.2 in height, twice in a round. Moving
  // parts hang on the same bone and breathe along.
  const clip: Clip = {
    length: round,
    bones: {
      [all]: { size: [at(0.6, 1.006, 0.988), at(1.2, 1, 1), at(1.8, 1.006, 0.988)] },
      ...Object.fromEntries(moving.map(({ motion }, i) => [names[i], motion.track])),
    },
    fades: Object.fromEntries(
      moving.flatMap(({ motion }, i) => (motion.fade ? [[names[i], motion.fade]] : [])),
    ),
  };
  const drawings: Figure['drawings'] = {
    [whole]: cutOut(2 * middle, 230, [middle, ground], () => shadow + body),
    ...Object.fromEntries(moving.map(({ drawing }, i) => [names[i], drawing])),
  };
  // Pictures count y downwards and bones upwards, measured from the foot at (120, 210): a part at
  // (150, 90) lands at (30, 120).
  const bones: Bone[] = [
    { name: all, parent },
    ...moving.map(({ x, y }, i) => ({ name: names[i], parent: all, x: x - middle, y: ground - y })),
  ];
  // Later parts cover earlier ones, so those marked `behind` come before the body and the rest
  // after it.
  return {
    drawings,
    bones,
    clip,
    parts: [
      ...parts.filter((_, i) => moving[i].behind),
      { name: whole, bone: all, drawing: whole },
      ...parts.filter((_, i) => !moving[i].behind),
    ],
  };
}

/** What a building throws on whatever ground it stands. */
const shadow =
  '<ellipse cx="120" cy="211" rx="112" ry="13" fill="#3d2a12" opacity=".2"/><ellipse cx="120" cy="211" rx="92" ry="9" fill="#3d2a12" opacity=".16"/>';
