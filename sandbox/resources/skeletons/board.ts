/*
 * Puts together the animated tiles, the dust of a fight and the dice. Tiles and fight pair a
 * record of drawings with a scene, whose sprites find their drawings by key, and small helpers
 * such as `lying`, `breathing` and `lights` are shared between scenes. The dice bypass the
 * sprites: `dice` writes out bones and parts itself, and `roll` fills in the clips under the same
 * bone and slot names.
 */
import { dieFace, tileStone, tumblingDie } from '../pictures/board';
import { type Tone, tones } from '../pictures/look';
import { cutOut, effects, motifCutOut } from './cut-outs';
import { at, type Clip, type Drawing, type Figure, type PairKey } from './rig';
import { effectFigure, type Scene, type Sprite, several, sprite, streaming } from './sprites';

/** Tiles of the adventure boards that move, and the dust of a quick fight. */
export function dragonBonesFigures(): Map<string, Figure> {
  // The keys are a contract with the scenes: `lying` asks for `stone`, `breathing` for `guard` and
  // `lights` for `star`, so a record needs every key that its scene uses.
  const ogre = { stone: stone(tones.red), guard: motifCutOut('ogre', 74) };
  const dragon = {
    stone: stone(tones.red),
    flame: motifCutOut('fire', 40, { dark: '#b3330f' }),
    guard: motifCutOut('dragon-face', 88),
  };
  const phoenix = {
    stone: stone(tones.gold),
    aura: effects.aura('gold'),
    star: effects.star(),
    guard: motifCutOut('phoenix-bird', 70),
  };
  const portal = {
    stone: stone(tones.purple),
    aura: effects.aura('purple'),
    swirl: swirl(),
    star: effects.star(),
  };
  // The inner key is the name of the animation. It repeats the last part of the path except for
  // `huoyan`, where it is `bosshuoyan`.
  return new Map([
    ['allBones/bossxiao/bossxiao', effectFigure(ogre, { bossxiao: lurk(1.6) })],
    ['allBones/huoyan/huoyan', effectFigure(dragon, { bosshuoyan: burn() })],
    ['allBones/fuhuo/fuhuo', effectFigure(phoenix, { fuhuo: hover() })],
    ['allBones/chuansong/chuansong', effectFigure(portal, { chuansong: turn() })],
    ['allBones/zhudidadou/zhudidadou', effectFigure(brawl(), { zhudidadou: fight() }, [-110, -40, 220, 190])],
  ]);
}

/** The dice over a board. */
export function spineFigures(): Map<string, Figure> {
  return new Map([['Spine/shaizi/shaizi', dice()]]);
}

function stone(tone: Tone): Drawing {
  return cutOut(112, 136, [56, 77], () => tileStone(tone));
}

/**
 * Two empty poses, at the start and the end, keep the stone unchanged for the whole clip.
 */
function lying(length: number): Sprite {
  return sprite('stone', [0, {}], [length, {}]);
}

// Guards

/** Goes up and down on its feet, upright on a board that is seen at a slant. */
function breathing(length: number, y: number): Sprite {
  // One breath in four quarters: the guard widens a little, stretches while it rises by 9 at half
  // time, and comes back the same way. With a length of 1.6 the keys fall at 0, 0.4, 0.8, 1.2 and
  // 1.6. The last pose equals the first, so the clip can loop.
  return sprite(
    'guard',
    [0, { y, size: [1, 1.2], ease: 'smooth' }],
    [length / 4, { size: [1.05, 1.12], ease: 'smooth' }],
    [length / 2, { y: y + 9, size: [0.96, 1.28], ease: 'smooth' }],
    [(3 * length) / 4, { y, size: [1.05, 1.12], ease: 'smooth' }],
    [length, { size: [1, 1.2] }],
  );
}

function lurk(length: number): Scene {
  return { length, sprites: [lying(length), breathing(length, -16)] };
}

function burn(): Scene {
  const length = 1.8;
  const flames = several(6, (share) => {
    const angle = 2 * Math.PI * share;
    // The flames stand on a flattened ring, 44 wide and 30 high to each side, to suit the slanted
    // board. A share of 0.25 gives (0, 24). The same share goes to `streaming`, whose keys here
    // run from 0 to 1 and not to `length`.
    const [x, y] = [44 * Math.cos(angle), 30 * Math.sin(angle) - 6];
    return streaming(
      'flame',
      length,
      share,
      [0, { x, y, size: 0.4, alpha: 0 }],
      [0.3, { y: y + 12, size: 1, alpha: 1 }],
      [0.8, { y: y + 34, size: [0.7, 1.1], alpha: 0.9 }],
      [1, { y: y + 48, size: 0.3, alpha: 0 }],
    );
  });
  return { length, sprites: [lying(length), ...flames, breathing(length, -18)] };
}

function hover(): Scene {
  const length = 2.4;
  // Swells to its brightest at half time, the moment at which `breathing` has the guard at its
  // highest, because both get the same length.
  const glow = sprite(
    'aura',
    [0, { y: 10, size: 0.5, alpha: 0.5, ease: 'smooth' }],
    [length / 2, { size: 0.66, alpha: 0.9, ease: 'smooth' }],
    [length, { size: 0.5, alpha: 0.5 }],
  );
  return { length, sprites: [lying(length), glow, ...lights(length), breathing(length, 0)] };
}

/** Little stars that rise from the stone. */
function lights(length: number): Sprite[] {
  // The 1.5 centres four stars at x -39, -13, 13 and 39; another number of stars needs another
  // middle.
  return several(4, (share, index) =>
    streaming(
      'star',
      length,
      share,
      [0, { x: 26 * (index - 1.5), y: -24, size: 0.3, alpha: 0 }],
      [0.25, { y: 4, size: 0.8, alpha: 1, turn: 60 }],
      [1, { y: 62, size: 0.2, alpha: 0, turn: 200 }],
    ),
  );
}

// Portals

function swirl(): Drawing {
  const arm = 'M50 50C52 34 70 30 80 42S84 78 60 86';
  const arms = [0, 120, 240].map(
    (angle) =>
      `<g transform="rotate(${angle} 50 50)"><path d="${arm}" stroke="${tones.purple.line}" stroke-width="17"/><path d="${arm}" stroke="#f3e0ff" stroke-width="9"/></g>`,
  );
  return cutOut(100, 100, [50, 50], () => `<g fill="none" stroke-linecap="round">${arms.join('')}</g>`);
}

function turn(): Scene {
  const length = 2;
  // The middle key is a plain 1, half of the present length, and has to move if `length` changes.
  // The swirl below makes one full turn, so its end matches its start.
  const glow = sprite(
    'aura',
    [0, { size: 0.5, alpha: 0.6, ease: 'smooth' }],
    [1, { size: 0.62, alpha: 0.95, ease: 'smooth' }],
    [length, { size: 0.5, alpha: 0.6 }],
  );
  const whirl = sprite('swirl', [0, { size: 0.86 }], [length, { turn: -360 }]);
  return { length, sprites: [lying(length), glow, whirl, ...lights(length)] };
}

// A fight in a cloud of dust

function brawl(): Record<string, Drawing> {
  return {
    puff: effects.puff(),
    sword: motifCutOut('crossed-swords', 56, { pivot: [0.5, 0.5] }),
    fist: motifCutOut('oncoming-fist', 50, { pivot: [0.5, 0.5] }),
    bang: motifCutOut('collision', 74, { pivot: [0.5, 0.5] }),
    star: effects.star(),
  };
}

function fight(): Scene {
  const length = 1.7;
  // From here the dust blows apart and fades. The last blow starts at 1.1 and lasts 0.34, so it is
  // over at 1.44, just before this moment at 1.45.
  const end = length - 0.25;
  const dust = several(9, (share, index) => {
    const angle = 2 * Math.PI * share;
    const [x, y] = [46 * Math.cos(angle), 46 + 32 * Math.sin(angle)];
    // Neighbouring puffs sway in opposite directions, which makes the cloud churn instead of
    // sliding as one: puff 1 goes 12 to the right and then 12 to the left of its place, puff 2 the
    // other way round.
    const sway = index % 2 ? 12 : -12;
    return sprite(
      'puff',
      [0, { x: x / 4, y: 30, size: 0.3, alpha: 0 }],
      [0.15, { x, y, size: 1.3, alpha: 1, ease: 'smooth' }],
      [0.55, { x: x + sway, y: y - sway / 2, size: 1.55, ease: 'smooth' }],
      [0.95, { x: x - sway, size: 1.3, ease: 'smooth' }],
      [end, { x, y, size: 1.6 }],
      [length, { x: 2 * x, y: y + 24, size: 0.8, alpha: 0 }],
    );
  });
  const blow = (drawing: string, time: number, x: number, y: number) =>
    sprite(
      drawing,
      [time, { x: x / 3, y: 46, size: 0.3, alpha: 0, turn: -40 }],
      [time + 0.12, { x, y, size: 1.1, alpha: 1, turn: 15 }],
      [time + 0.34, { x: 0.8 * x, size: 0.4, alpha: 0, turn: 40 }],
    );
  const sprites = [
    ...dust,
    blow('bang', 0.2, -30, 70),
    blow('fist', 0.3, 70, 80),
    blow('sword', 0.5, -72, 66),
    blow('star', 0.55, 40, 118),
    blow('bang', 0.7, 36, 48),
    blow('fist', 0.85, -66, 96),
    blow('sword', 1, 68, 56),
    blow('star', 1.1, -36, 120),
  ];
  return { length, sprites };
}

// Dice

const faces = [1, 2, 3, 4, 5, 6].map((face) => `s_${face}`);

/** Seconds until a die lies on its face, and until it has come to rest. */
const LANDS = 0.72;
const RESTS = 1.05;

/**
 * Keeps a slot invisible for a whole clip. The face slots are not hidden by default, unlike the
 * tumbling views, so without this the die that `animation1` does not throw would show its face.
 */
const unseen = [at(0, 0, 'hold'), at(RESTS, 0)];

function dice(): Figure {
  const drawings: Record<string, Drawing> = {
    tumbleA: cutOut(128, 132, [64, 66], () => tumblingDie(3, 5, 2)),
    tumbleB: cutOut(128, 132, [64, 66], () => tumblingDie(6, 4, 1)),
  };
  for (const [index, name] of faces.entries())
    drawings[name] = cutOut(100, 100, [50, 50], () => dieFace(index + 1));
  // Two dice, each named after the face its slot shows at first. Each has a bone of its own with
  // three parts: two tumbling views and the face, which lists the other five as `others`. `roll`
  // relies on the names `die` plus slot, and slot plus `A` or `B`.
  const names = ['s_1', 's_6'];
  return {
    drawings,
    density: 1.5,
    rig: () => ({
      box: [-120, -60, 240, 120],
      bones: [{ name: 'root' }, ...names.map((name) => ({ name: `die${name}`, parent: 'root' }))],
      parts: names.flatMap((name) => [
        { name: `${name}A`, bone: `die${name}`, drawing: 'tumbleA', hidden: true as const },
        { name: `${name}B`, bone: `die${name}`, drawing: 'tumbleB', hidden: true as const },
        { name, bone: `die${name}`, drawing: name, others: faces.filter((face) => face !== name) },
      ]),
      clips: {
        animation1: roll([{ slot: 's_6', x: 0 }]),
        animation2: roll([
          { slot: 's_1', x: -72 },
          { slot: 's_6', x: 72 },
        ]),
      },
    }),
  };
}

/** Thrown from the lower right, the dice bounce twice before they lie still. */
function roll(thrown: readonly { slot: string; x: number }[]): Clip {
  const clip: Required<Pick<Clip, 'length' | 'bones' | 'fades'>> = {
    length: RESTS,
    bones: {},
    fades: { s_1: unseen, s_6: unseen },
  };
  for (const { slot, x } of thrown) {
    // An ease shapes the span after its key: `slower` on the way up and `faster` on the way down,
    // as gravity would have it. The low points are at 0.42 and `LANDS`, where the sizes below
    // squash the die. For x 72 the throw starts at 492.
    const move: PairKey[] = [
      at(0, x + 420, -300, 'slower'),
      at(0.22, x + 210, 150, 'faster'),
      at(0.42, x + 90, -34, 'slower'),
      at(0.56, x + 36, 70, 'faster'),
      at(LANDS, x, -10, 'slower'),
      at(0.82, x, 18, 'faster'),
      at(0.92, x, 0),
      at(RESTS, x, 0),
    ];
    clip.bones[`die${slot}`] = {
      move,
      turn: [at(0, 0, 'even'), at(LANDS, 720, 'hold'), at(LANDS + 0.01, 0), at(RESTS, 0)],
      size: [
        at(0, 0.8, 0.8),
        at(0.42, 1.1, 0.9),
        at(0.56, 1, 1),
        at(LANDS, 1.25, 0.8),
        at(0.82, 0.95, 1.1),
        at(0.92, 1.1, 0.94),
        at(RESTS, 1, 1),
      ],
    };
    // The views change by `hold`, without blending, so one of the three is visible at a time: A
    // until 0.18, B until 0.36, A until 0.54, B until `LANDS`, then the face.
    const [early, late] = [0.18, 0.36];
    clip.fades[`${slot}A`] = [
      at(0, 1, 'hold'),
      at(early, 0, 'hold'),
      at(late, 1, 'hold'),
      at(0.54, 0, 'hold'),
      at(RESTS, 0),
    ];
    clip.fades[`${slot}B`] = [
      at(0, 0, 'hold'),
      at(early, 1, 'hold'),
      at(late, 0, 'hold'),
      at(0.54, 1, 'hold'),
      at(LANDS, 0, 'hold'),
      at(RESTS, 0),
    ];
    clip.fades[slot] = [at(0, 0, 'hold'), at(LANDS, 1, 'hold'), at(RESTS, 1)];
  }
  return clip;
}
