import { type Monster, monsters } from '../../monsters';
import { arm, body, clothes, effects, foot, motifCutOut, tails, weapons } from './cut-outs';
import { type Gear, gear as gearByBone } from './gear';
import { clipsOf } from './monster-clips';
import type { Bone, Drawing, Figure, Part } from './rig';

type Drawings = Record<string, Drawing>;

/** What a figure is drawn from. */
export type Look = Pick<Monster, 'motif' | 'form' | 'looks' | 'colours' | 'flies'>;

export function spineFigures(): Map<string, Figure> {
  const all = [...monsters.values()];
  return new Map(all.map((monster) => [`Spine/${monster.boneid}/${monster.boneid}`, figureOf(monster)]));
}

export function figureOf(monster: Monster): Figure {
  return monsterFigure(monster, gearByBone[monster.boneid] ?? {});
}

/** A figure of about 140 units that stands on its origin and looks to the right. */
export function monsterFigure(look: Look, gear: Gear): Figure {
  return {
    drawings: {
      ...(look.form === 'head' && !look.flies ? headAndBody(look, gear) : oneDrawing(look, gear)),
      ...(!look.flies && { shadow: effects.shadow() }),
      aura: effects.aura(),
      slash: effects.slash(),
      star: effects.star(),
      puff: effects.puff(),
    },
    density: 1.5,
    rig: () => ({
      box: [-55, 0, 110, 140],
      bones: bones(gear.shoulders),
      parts,
      clips: clipsOf(gear.wings ? 'flaps' : look.flies ? 'floats' : 'walks', gear.harmless),
    }),
  };
}

/** The drawing is the head; body, limbs, clothes and weapon are put to it. */
function headAndBody({ motif, looks, colours }: Look, gear: Gear): Drawings {
  return {
    arm: arm(colours),
    foot: foot(colours),
    body: body(colours),
    head: motifCutOut(motif, gear.size ?? 92, {
      dark: colours.dark,
      mirrored: looks === 'left',
      pivot: [0.5, 0.92],
    }),
    ...(gear.tail && { tail: tails[gear.tail](colours) }),
    ...(gear.clothes && { clothes: clothes[gear.clothes]() }),
    ...(gear.weapon && { weapon: weapons[gear.weapon]() }),
  };
}

/** The drawing is the whole monster and bends softly; some get arms, and feet to stand on. */
function oneDrawing({ motif, looks, colours, flies }: Look, gear: Gear): Drawings {
  const size = gear.size ?? 120;
  const raised = gear.shoulders ? 10 / size : 0;
  return {
    figure: motifCutOut(motif, size, {
      dark: colours.dark,
      mirrored: looks === 'left',
      turn: gear.turn,
      pivot: [0.5, 0.94 + raised],
    }),
    ...(gear.shoulders && { arm: arm(colours) }),
    ...(gear.shoulders && !flies && { foot: foot(colours) }),
    ...(gear.weapon && { weapon: weapons[gear.weapon]() }),
  };
}

const torsoHeight = 16;
const middleHeight = 60;

const parts: readonly Part[] = [
  { name: 'shadow', bone: 'shadow', drawing: 'shadow' },
  { name: 'aura', bone: 'aura', drawing: 'aura', hidden: true },
  { name: 'tail', bone: 'tail', drawing: 'tail' },
  { name: 'armBack', bone: 'armBack', drawing: 'arm' },
  { name: 'footBack', bone: 'footBack', drawing: 'foot' },
  { name: 'footFront', bone: 'footFront', drawing: 'foot' },
  { name: 'figure', bone: 'torso', drawing: 'figure', y: -torsoHeight, bendsTo: 'head' },
  { name: 'body', bone: 'torso', drawing: 'body', y: -5 },
  { name: 'clothes', bone: 'torso', drawing: 'clothes', y: -7 },
  { name: 'weapon', bone: 'hand', drawing: 'weapon' },
  { name: 'armFront', bone: 'armFront', drawing: 'arm' },
  { name: 'head', bone: 'head', drawing: 'head' },
  { name: 'slash', bone: 'slash', drawing: 'slash', hidden: true },
  { name: 'star1', bone: 'star1', drawing: 'star', hidden: true },
  { name: 'star2', bone: 'star2', drawing: 'star', hidden: true },
  { name: 'star3', bone: 'star3', drawing: 'star', hidden: true },
  { name: 'puff', bone: 'puff', drawing: 'puff', hidden: true },
];

function bones([shoulder, height]: Gear['shoulders'] = [21, 33]): Bone[] {
  return [
    { name: 'root' },
    { name: 'shadow', parent: 'root' },
    { name: 'aura', parent: 'root', y: 62 },
    { name: 'puff', parent: 'root' },
    // Carries the figure from its feet, then turns it about its middle.
    { name: 'mover', parent: 'root' },
    { name: 'middle', parent: 'mover', y: middleHeight },
    { name: 'footBack', parent: 'middle', x: -15, y: 5 - middleHeight },
    { name: 'footFront', parent: 'middle', x: 12, y: 3 - middleHeight },
    { name: 'torso', parent: 'middle', y: torsoHeight - middleHeight },
    { name: 'tail', parent: 'torso', x: -20, y: 10 },
    { name: 'head', parent: 'torso', x: 3, y: 42 },
    { name: 'armBack', parent: 'torso', x: -shoulder, y: height + 1, turn: -30 },
    { name: 'armFront', parent: 'torso', x: shoulder, y: height, turn: 44 },
    { name: 'hand', parent: 'armFront', y: -22, turn: -70 },
    { name: 'slash', parent: 'mover', x: 34, y: 56 },
    ...['star1', 'star2', 'star3'].map((name) => ({ name, parent: 'head', y: 80 })),
    // Where shots start and blows land.
    { name: 'body', parent: 'torso', y: 44 },
    { name: 'chest', parent: 'torso', y: 28 },
    { name: 'weapons', parent: 'hand', y: 50 },
    { name: 'attackpoint', parent: 'torso', x: 48, y: 34 },
    { name: 'shippoint', parent: 'torso', x: 44, y: 50 },
    { name: 'skillpoint', parent: 'torso', x: 52, y: 46 },
    ...Array.from({ length: 7 }, (_, index) => {
      const angle = (Math.PI * (index + 0.5)) / 7;
      const [x, y] = [Math.round(62 * Math.cos(angle)), Math.round(56 + 62 * Math.sin(angle))];
      return { name: `ballpoint${index + 1}`, parent: 'torso', x, y };
    }),
  ];
}
