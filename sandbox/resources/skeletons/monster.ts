/*
 * Builds a figure for each monster out of cut-out drawings, a tree of bones, parts that hang
 * drawings on bones, and clips that move them. A monster is paired with the gear listed for its
 * bone id, and the two decide between a head on a separate body and one drawing that is the whole
 * monster. The list of parts names the drawings of both kinds, while the drawings hold just what
 * this figure has. Names tie it all together: a part refers to its drawing and bone by name, and
 * clips refer to bones and parts in the same way.
 */
import { type Monster, monsters } from '../../monsters';
import { everyMood, hasEyes } from '../eyes';
import { cut, orb, streak } from './battle/drawings';
import { arm, body, clothes, cutOut, effects, eyesOn, foot, motifCutOut, tails, weapons } from './cut-outs';
import { type Gear, gear as gearByBone } from './gear';
import { clipsOf } from './monster-clips';
import { flies } from './motions/gaits';
import type { Bone, Drawing, Figure, Part } from './rig';

/**
 * The keys are the names that parts() gives as `drawing`; rename one and the other must follow.
 */
type Drawings = Record<string, Drawing>;

/**
 * The key repeats the bone id, as in Spine/1001/1001. If two monsters share a bone id, the later
 * one's figure stays in the map.
 */
export function spineFigures(): Map<string, Figure> {
  const all = [...monsters.values()];
  return new Map(all.map((monster) => [`Spine/${monster.boneid}/${monster.boneid}`, figureOf(monster)]));
}

/** What a figure is drawn from. */
export type Look = Pick<Monster, 'motif' | 'form' | 'looks' | 'colours' | 'boneid' | 'flies'>;

/**
 * A bone id without gear gets an empty one, so each default applies: size 92 or 120, gold magic,
 * the usual shoulders and crown.
 */
export function figureOf(monster: Monster): Figure {
  return monsterFigure(monster, gearByBone[monster.boneid] ?? {});
}

/** A figure of about 140 units that stands on its origin and looks to the right. */
export function monsterFigure(look: Look, gear: Gear): Figure {
  // Gear has the last word on the gait, and the gait decides about shadow and clips. The body
  // depends on `look.flies` instead, so the two can differ when gear names a gait.
  const gait = gear.gait ?? (look.flies ? 'floats' : 'walks');
  const hasBody = look.form === 'head' && !look.flies;
  const magic = gear.magic ?? 'gold';
  return {
    drawings: {
      ...(hasBody ? headAndBody(look, gear) : oneDrawing(look, gear)),
      ...(!flies(gait) && { shadow: effects.shadow() }),
      ...(gear.cuts && { slash: cut('blue') }),
      ...(gear.tongue && { tongue: tongue() }),
      aura: effects.aura(magic),
      spell: orb(magic, 36),
      wind: streak('blue', 76, 13),
      star: effects.star(),
      puff: effects.puff(),
    },
    density: 1.5,
    // A function, so bones, parts and clips are not built until someone calls it, and are built
    // anew at each call.
    rig: () => ({
      box: [-55, 0, 110, 140],
      bones: bones(gear),
      parts: parts(hasBody),
      clips: clipsOf(look.boneid, gait, gear.entry),
    }),
  };
}

/** The drawing is the head; body, limbs, clothes and weapon are put to it. */
function headAndBody({ motif, looks, colours }: Look, gear: Gear): Drawings {
  // Head and faces get the same size and look, so that the eyes land where the motif has them. A
  // motif that looks left is mirrored, since figures look to the right.
  const look = { dark: colours.dark, mirrored: looks === 'left', pivot: [0.5, 0.92] } as const;
  const size = gear.size ?? 92;
  return {
    arm: arm(colours),
    foot: foot(colours),
    body: body(colours),
    head: motifCutOut(motif, size, look),
    ...faces(motif, size, look),
    ...(gear.tail && { tail: tails[gear.tail](colours) }),
    ...(gear.clothes && { clothes: clothes[gear.clothes]() }),
    ...(gear.weapon && { weapon: weapons[gear.weapon]() }),
  };
}

/** The drawing is the whole monster and bends softly; some get arms, and feet to stand on. */
function oneDrawing({ motif, looks, colours, flies }: Look, gear: Gear): Drawings {
  const size = gear.size ?? 120;
  // Turns 10 units into a fraction of the size, because the pivot is a fraction. At size 120 this
  // is 0.083 and the pivot comes to 1.023, just past the lower edge, which lifts the drawing off
  // the ground to leave room for feet.
  const raised = gear.shoulders ? 10 / size : 0;
  const look = {
    dark: colours.dark,
    mirrored: looks === 'left',
    turn: gear.turn,
    pivot: [0.5, 0.94 + raised],
  } as const;
  // Shoulders decide whether there are arms, and feet are added if the monster doesn't fly. A
  // weapon is drawn with or without shoulders.
  return {
    figure: motifCutOut(motif, size, look),
    ...faces(motif, size, look),
    ...(gear.shoulders && { arm: arm(colours) }),
    ...(gear.shoulders && !flies && { foot: foot(colours) }),
    ...(gear.weapon && { weapon: weapons[gear.weapon]() }),
  };
}

function faces(motif: string, size: number, look: Parameters<typeof eyesOn>[2]): Drawings {
  if (!hasEyes(motif)) return {};
  // Each mood's drawing is stored under the mood's own name, which parts() uses both as part name
  // and as drawing name.
  return Object.fromEntries(everyMood.map((mood) => [mood, eyesOn(motif, size, look, mood)]));
}

/** Sticks to what it hits. */
function tongue(): Drawing {
  // A band from 9 to 21 that ends in a large arc of radius 11. The arc's middle lies near 101, so
  // the tip reaches about 112, and with half the stroke about 115: just inside the width of 116.
  // The pivot sits at the left end at half height, where the tongue grows from.
  const shape = 'M4 9H92A11 11 0 1 1 92 21H4Z';
  return cutOut(116, 30, [4, 15], () =>
    [
      `<path d="${shape}" fill="#8c1440" stroke="#8c1440" stroke-width="5" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="#ff5c8f"/><path d="M8 14H96" stroke="#ffa9c4" stroke-width="3" stroke-linecap="round"/>`,
    ].join(''),
  );
}

/**
 * Both heights are shared by bones() and parts(). The torso bone lies 60 + (16 - 60) = 16 over the
 * ground, and the figure drawing is put 16 lower on it, so its pivot is on the ground again.
 */
const torsoHeight = 16;
const middleHeight = 60;

function parts(hasBody: boolean): Part[] {
  // Hidden parts stay out of sight until a clip fades them in by part name.
  const onHead = { bone: 'head', hidden: true } as const;
  // Has the same offset and bend as the part `figure`, or the eyes would slide off the drawing
  // when it bends.
  const onFigure = { bone: 'torso', y: -torsoHeight, bendsTo: 'head', hidden: true } as const;
  // Listed from back to front: the back arm before the body, the front arm after it, faces after
  // the head they cover. A new part belongs where it should overlap its neighbours.
  return [
    { name: 'shadow', bone: 'shadow', drawing: 'shadow' },
    { name: 'aura', bone: 'aura', drawing: 'aura', hidden: true },
    { name: 'wind1', bone: 'wind1', drawing: 'wind', hidden: true },
    { name: 'wind2', bone: 'wind2', drawing: 'wind', hidden: true },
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
    ...everyMood.map((mood) => ({ name: mood, drawing: mood, ...(hasBody ? onHead : onFigure) })),
    { name: 'tongue', bone: 'tongue', drawing: 'tongue', hidden: true },
    { name: 'spell', bone: 'spell', drawing: 'spell', hidden: true },
    { name: 'slash', bone: 'slash', drawing: 'slash', hidden: true },
    { name: 'star1', bone: 'star1', drawing: 'star', hidden: true },
    { name: 'star2', bone: 'star2', drawing: 'star', hidden: true },
    { name: 'star3', bone: 'star3', drawing: 'star', hidden: true },
    { name: 'puff', bone: 'puff', drawing: 'puff', hidden: true },
  ];
}

function bones({ shoulders: [shoulder, height] = [21, 33], weapon, crown = 80 }: Gear): Bone[] {
  // Each bone comes after its parent; keep that order when adding one. Positions count from the
  // parent: the head is at 16 + 42 = 58 over the ground, and the usual crown of 80 puts the stars
  // at 138.
  return [
    { name: 'root' },
    { name: 'shadow', parent: 'root' },
    { name: 'aura', parent: 'root', y: 62 },
    { name: 'puff', parent: 'root' },
    { name: 'wind1', parent: 'root', x: -58, y: 74 },
    { name: 'wind2', parent: 'root', x: -44, y: 36 },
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
    { name: 'tongue', parent: 'head', x: 4, y: 20 },
    // Shots leave from the tip of a staff, or from before the chest.
    weapon === 'staff'
      ? { name: 'spell', parent: 'hand', y: 74 }
      : { name: 'spell', parent: 'torso', x: 48, y: 40 },
    ...['star1', 'star2', 'star3'].map((name) => ({ name, parent: 'head', y: crown })),
    // Where shots start and blows land.
    { name: 'body', parent: 'torso', y: 44 },
    { name: 'chest', parent: 'torso', y: 28 },
    { name: 'weapons', parent: 'hand', y: 50 },
    ...['attackpoint', 'shippoint', 'skillpoint'].map((name) => ({ name, parent: 'spell' })),
    ...Array.from({ length: 7 }, (_, index) => {
      // The half step keeps the seven points even on both sides: the first is at about 13 degrees,
      // the fourth at 90, the last at about 167.
      const angle = (Math.PI * (index + 0.5)) / 7;
      // A half circle of radius 62 round a point 56 over the torso bone. The first point comes to
      // (60, 70), the fourth to (0, 118), the last to (-60, 70).
      const [x, y] = [Math.round(62 * Math.cos(angle)), Math.round(56 + 62 * Math.sin(angle))];
      return { name: `ballpoint${index + 1}`, parent: 'torso', x, y };
    }),
  ];
}
