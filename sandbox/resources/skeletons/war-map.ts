/*
 * Draws and animates what stands on the war map: buildings, boxes and the mine of spores. The
 * exported functions pair a resource path with a finished figure. A moving figure is a table of
 * drawings plus scenes, and the sprites of a scene name their drawing by its key in that table, so
 * a key must be renamed in both places. Heights grow upwards; buildings and boxes take FOOT as
 * their ground, while the mine has its own at -90.
 */
import { tones } from '../pictures/look';
import { chest } from '../pictures/signs';
import { buildingsFigure } from './building';
import { timeDoor } from './buildings/landmarks';
import { lumberYard, mainCity, quarry, sunflowers } from './buildings/works';
import { cutOut, effects, motifCutOut } from './cut-outs';
import type { Drawing, Figure } from './rig';
import { effectFigure, type Scene, type Sprite, several, sprite, streaming } from './sprites';

// What stands on the tiles of the war map, by resource path. A tile is 128 wide and 114 high.

/** How far below the middle of its tile a thing stands. */
const FOOT = -34;

export function dragonBonesFigures(): Map<string, Figure> {
  const buildings = {
    famu: { building: lumberYard(1), size: 0.5 },
    shitou: { building: quarry(1), size: 0.5 },
    xiangrikui: { building: sunflowers(2), size: 0.5 },
    // The map sets the city 100 units lower than other things.
    zhucheng: { building: mainCity(2), size: 0.72, lift: 100 },
    chuangsongmen: { building: timeDoor(), size: 0.56 },
  };
  return new Map([
    ['tileMap/buldin/buldin', buildingsFigure(buildings, FOOT)],
    ['tileMap/box/box', boxes()],
  ]);
}

export function spineFigures(): Map<string, Figure> {
  return new Map([['Spine/baozi/baozi', spores()]]);
}

// Boxes

function boxes(): Figure {
  const drawing = (isOpen: boolean): Drawing =>
    cutOut(72, 67, [36, 62], () => `<g transform="scale(.8)">${chest(tones.orange, isOpen).draw()}</g>`);
  return effectFigure(
    {
      shadow: effects.shadow(),
      aura: effects.aura('blue'),
      rays: effects.aura(),
      crystal: motifCutOut('gem-stone', 62, { dark: '#0f3c74' }),
      closed: drawing(false),
      open: drawing(true),
      gem: motifCutOut('gem-stone', 22, { pivot: [0.5, 0.5] }),
      coin: motifCutOut('coin', 22, { pivot: [0.5, 0.5] }),
      star: effects.star(),
    },
    { crystal: crystal(), close: closed(), open: opening() },
    [-50, FOOT, 100, 90],
  );
}

/** Floats over its light. */
function crystal(): Scene {
  const length = 2.4;
  // The list of x positions has one entry for each of the four stars; with a larger count, x would
  // be undefined. A star starts and ends at alpha 0, which hides its jump back to the bottom.
  const lights = several(4, (share, index) =>
    streaming(
      'star',
      length,
      share,
      [0, { x: [-40, 34, -28, 42][index], y: FOOT + 8, size: 0.3, alpha: 0 }],
      [0.3, { y: FOOT + 34, size: 0.8, alpha: 1, turn: 60 }],
      [1, { y: FOOT + 88, size: 0.2, alpha: 0, turn: 200 }],
    ),
  );
  // The sprites listed here end with the values they began with, so the scene can repeat without a
  // jerk. The shadow is smallest at 1.2, just when the crystal is highest, at FOOT + 16 = -18.
  return {
    length,
    sprites: [
      sprite('shadow', [0, { y: FOOT, size: 0.6 }], [length / 2, { size: 0.48 }], [length, { size: 0.6 }]),
      sprite(
        'aura',
        [0, { y: 2, size: 0.5, alpha: 0.7, ease: 'smooth' }],
        [length / 2, { y: 10, size: 0.62, alpha: 1, ease: 'smooth' }],
        [length, { y: 2, size: 0.5, alpha: 0.7 }],
      ),
      sprite(
        'crystal',
        [0, { y: FOOT + 6, ease: 'smooth' }],
        [length / 2, { y: FOOT + 16, ease: 'smooth' }],
        [length, { y: FOOT + 6 }],
      ),
      ...lights,
    ],
  };
}

/**
 * The empty last step changes nothing; it makes the shadow last for the whole scene.
 */
function lying(length: number): Sprite {
  return sprite('shadow', [0, { y: FOOT, size: 0.8 }], [length, {}]);
}

/** Hops now and then, so that nobody overlooks it. */
function closed(): Scene {
  const length = 2.4;
  const glint = sprite(
    'star',
    [0.9, { x: 24, y: FOOT + 46, size: 0.2, alpha: 0 }],
    [1.1, { size: 1, alpha: 1, turn: 60 }],
    [1.4, { size: 0.2, alpha: 0, turn: 120 }],
  );
  // The box rests until 1.5, when the glint has already gone at 1.4. It squats, is 10 units up at
  // 1.8, lands at 1.96 and has its shape back at 2.1, which leaves 0.3 of stillness before the
  // end.
  const hops = sprite(
    'closed',
    [0, { y: FOOT, ease: 'smooth' }],
    [1.5, { ease: 'smooth' }],
    [1.62, { size: [1.08, 0.9], ease: 'slower' }],
    [1.8, { y: FOOT + 10, size: [0.95, 1.07], turn: 4, ease: 'faster' }],
    [1.96, { y: FOOT, size: [1.07, 0.92], turn: 0, ease: 'smooth' }],
    [2.1, { size: 1 }],
    [length, {}],
  );
  return { length, sprites: [lying(length), hops, glint] };
}

/** Springs open, and what was in it flies out. */
function opening(): Scene {
  const [pops, length] = [0.3, 1.3];
  const loot = several(8, (share, index) => {
    // Share runs from 0 to 7/8, so side goes from -0.875 to 0.875 in steps of 0.25 and the loot
    // spreads evenly both ways. The 0.875 belongs to the count of 8 and must change with it. The
    // outermost pieces peak at height 52.5, the innermost at 67.5.
    const side = 2 * share - 0.875;
    return sprite(
      ['gem', 'coin', 'star'][index % 3],
      [pops, { x: 10 * side, y: FOOT + 36, size: 0.5, ease: 'slower' }],
      [pops + 0.3, { x: 42 * side, y: 70 - 20 * Math.abs(side), size: 1.1, turn: 90 * side, ease: 'faster' }],
      [pops + 0.75, { x: 60 * side, y: FOOT + 10, turn: 200 * side, alpha: 0 }],
    );
  });
  // Ends at the very moment the open box begins, so that one takes the place of the other without
  // a gap.
  const trembles = sprite(
    'closed',
    [0, { y: FOOT }],
    [0.08, { turn: 6 }],
    [0.16, { turn: -6 }],
    [0.24, { turn: 0, size: [1.12, 0.84] }],
    [pops, { size: [0.95, 1.1] }],
  );
  // Holds still until 1.1, just after the loot has faded at 1.05, and then fades too.
  const springs = sprite(
    'open',
    [pops, { y: FOOT, size: [0.94, 1.16], ease: 'smooth' }],
    [pops + 0.14, { size: [1.08, 0.94], ease: 'smooth' }],
    [pops + 0.26, { size: 1 }],
    [length - 0.2, {}],
    [length, { alpha: 0 }],
  );
  const light = sprite(
    'rays',
    [pops, { y: 4, size: 0.3, ease: 'slower' }],
    [pops + 0.2, { size: 0.8 }],
    [length, { size: 0.9, turn: 30, alpha: 0 }],
  );
  return { length, sprites: [lying(length), light, trembles, springs, ...loot] };
}

// The mine of spores: shown at a third of its size

function spores(): Figure {
  const length = 2.4;
  const drawings = {
    shadow: effects.shadow(),
    back: motifCutOut('mushroom', 150),
    front: motifCutOut('mushroom', 210),
    spore: cutOut(
      36,
      36,
      [18, 18],
      () =>
        '<circle cx="18" cy="18" r="15" fill="#b8f06a" stroke="#3f8f1d" stroke-width="4"/><circle cx="13" cy="13" r="4" fill="#fff"/>',
    ),
  };
  // Leans one way, then the other, and is back in its first pose at the end. The two at the back
  // get opposite leans, so they sway against each other.
  const grows = (drawing: string, x: number, lean: number) =>
    sprite(
      drawing,
      [0, { x, y: -90, turn: -lean, ease: 'smooth' }],
      [length / 4, { size: [1.03, 0.95], ease: 'smooth' }],
      [length / 2, { turn: lean, size: 1, ease: 'smooth' }],
      [(3 * length) / 4, { size: [1.03, 0.95], ease: 'smooth' }],
      [length, { turn: -lean, size: 1 }],
    );
  // Taking index * 4 modulo 9 gives the columns -4, 0, 4, -1, 3, -2, 2, -3, 1: each column once,
  // with spores that follow each other well apart.
  const clouds = several(9, (share, index) =>
    streaming(
      'spore',
      length,
      share,
      [0, { x: 30 * (((index * 4) % 9) - 4), y: 30, size: 0.4, alpha: 0 }],
      [0.25, { y: 80, size: 1, alpha: 1 }],
      [1, { x: 40 * (((index * 4) % 9) - 4), y: 190, size: 0.6, alpha: 0 }],
    ),
  );
  return effectFigure(
    drawings,
    {
      animation: {
        length,
        sprites: [
          sprite('shadow', [0, { y: -90, size: 2.9 }], [length, {}]),
          grows('back', -84, 4),
          grows('back', 88, -4),
          grows('front', 0, 2),
          ...clouds,
        ],
      },
    },
    [-140, -90, 280, 260],
  );
}
