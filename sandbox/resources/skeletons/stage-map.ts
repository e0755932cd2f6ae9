/*
 * Makes the moving figures for the maps of stages: torch flames, a hopping arrow, locks that
 * rattle and open, turning light and breathing buildings. A builder prepares its drawings first
 * and returns them with a `rig` function that lays out bones, parts and clips anew at each call.
 * Names tie these together: a part names its bone and its drawing, and a clip names the bones and
 * parts that it changes. The two exports at the end call the builders and file the figures under
 * resource paths.
 */
import { ink, sticker, tones } from '../pictures/look';
import { pictures } from '../pictures/stage-lands';
import { cutOut, effects } from './cut-outs';
import { at, type Figure } from './rig';

// What moves on the maps of stages.

/** The flames of the two torches on a boss's sign. Those of a locked one stand still and are black, as if burnt out. */
function flames(): Figure {
  // The pivot lies near the bottom of the 34 by 34 picture, so turning and stretching move the tip
  // of the flame while its foot stays put.
  const flame = cutOut(34, 34, [17, 30], () => sticker('fire', 4, 3, 26, ink, 2));
  return {
    drawings: { flame },
    // Both bones show the same drawing; their keys lie at different times and lean in opposite
    // directions, so the two flames do not flicker in step.
    rig: () => ({
      box: [-60, -60, 120, 120],
      bones: [
        { name: 'root' },
        { name: 'left', parent: 'root', x: -50, y: -12 },
        { name: 'right', parent: 'root', x: 50, y: -12 },
      ],
      parts: ['left', 'right'].map((name) => ({ name, bone: name, drawing: 'flame' })),
      clips: {
        newAnimation: {
          length: 1.2,
          bones: {
            left: { turn: [at(0.3, 5), at(0.9, -4)], size: [at(0.3, 0.92, 1.12), at(0.7, 1.04, 0.94)] },
            right: { turn: [at(0.4, -5), at(0.8, 4)], size: [at(0.2, 1.03, 0.94), at(0.7, 0.93, 1.1)] },
          },
        },
      },
    }),
  };
}

/** An arrow that hops over the stage to go on with. */
function arrow(): Figure {
  const { light, main, dark, line } = tones.green;
  const middle = cutOut(60, 60, [30, 56], () => {
    // One outline is painted twice: first with a wide stroke for the border, then filled on top,
    // which hides the inner half of that stroke.
    const shape = 'M30 55L6 29H19V6H41V29H54Z';
    return `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="9" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/><path d="M35 8H39V31H49L30 52V46L38 33H35Z" fill="${dark}"/><path d="M22 9V32H14" fill="none" stroke="${light}" stroke-width="4" stroke-linecap="round"/>`;
  });
  return {
    drawings: { middle },
    // The arrow's tip rests 62 above the root, just inside a box that begins at 60. At the top of
    // the hop it is at 62 + 16 = 78, and the picture reaches 56 higher, to 134, still below the
    // box's upper edge at 140. First and last keys are equal, so the loop closes without a jump.
    rig: () => ({
      box: [-30, 60, 60, 80],
      bones: [{ name: 'root' }, { name: 'middle', parent: 'root', y: 62 }],
      parts: [{ name: 'middle', bone: 'middle', drawing: 'middle' }],
      clips: {
        animation: {
          length: 0.9,
          bones: {
            middle: {
              move: [at(0, 0, 0, 'slower'), at(0.45, 0, 16, 'faster'), at(0.9, 0, 0)],
              size: [at(0, 1.1, 0.88), at(0.16, 0.96, 1.05), at(0.75, 0.96, 1.05), at(0.9, 1.1, 0.88)],
            },
          },
        },
      },
    }),
  };
}

/** A lock that can be opened: it rattles until somebody does. */
function unlocking(): Figure {
  const lock = cutOut(66, 66, [33, 33], () => sticker('locked', 6, 6, 54, ink, 3));
  const open = cutOut(66, 66, [33, 33], () => sticker('unlocked', 6, 6, 54, ink, 3));
  return {
    drawings: { lock, open, rays: effects.aura() },
    // The closed and the open lock hang on the same bone, so its moves carry both. In `kaisuo_1`
    // the fades swap them between 0.2 and 0.24, just after the lock has swollen to 1.25, and the
    // open one then rises by 26 while it vanishes.
    rig: () => ({
      box: [-40, -40, 80, 80],
      bones: [{ name: 'root' }, { name: 'rays', parent: 'root' }, { name: 'lock', parent: 'root' }],
      parts: [
        { name: 'rays', bone: 'rays', drawing: 'rays', hidden: true },
        { name: 'open', bone: 'lock', drawing: 'open', hidden: true },
        { name: 'lock', bone: 'lock', drawing: 'lock' },
      ],
      clips: {
        kaisuo: {
          length: 1.6,
          bones: {
            rays: { size: [at(0, 0.55, 0.55), at(0.8, 0.7, 0.7), at(1.6, 0.55, 0.55)], turn: [at(1.6, 30)] },
            lock: { turn: [at(0.1, 10), at(0.25, -10), at(0.4, 8), at(0.55, -6), at(0.7, 0)] },
          },
          fades: { rays: [at(0, 0.8), at(1.6, 0.8)] },
        },
        kaisuo_1: {
          length: 0.8,
          bones: {
            rays: { size: [at(0, 0.5, 0.5, 'slower'), at(0.4, 1.2, 1.2), at(0.8, 1.4, 1.4)] },
            lock: { size: [at(0.2, 1.25, 1.25), at(0.8, 1.05, 1.05)], move: [at(0.2, 0, 0), at(0.8, 0, 26)] },
          },
          fades: {
            rays: [at(0, 0.9), at(0.4, 0.9), at(0.8, 0)],
            lock: [at(0, 1), at(0.2, 1), at(0.24, 0), at(0.8, 0)],
            open: [at(0, 0), at(0.2, 0), at(0.24, 1), at(0.55, 1), at(0.8, 0)],
          },
        },
      },
    }),
  };
}

/** Light around the stage to go on with. */
function glow(): Figure {
  return {
    drawings: { rays: effects.aura() },
    // A round ends at 60 degrees, not where it began, so it repeats smoothly only with rays that
    // look the same after a sixth of a turn.
    rig: () => ({
      box: [-60, -60, 120, 120],
      bones: [{ name: 'root' }, { name: 'rays', parent: 'root', scale: 0.6 }],
      parts: [{ name: 'rays', bone: 'rays', drawing: 'rays' }],
      clips: { faguang: { length: 4, bones: { rays: { turn: [at(0, 0, 'even'), at(4, 60)] } } } },
    }),
  };
}

/** What stands at an adventure's button breathes a little. */
function landmark(place: number): Figure {
  // There must be a picture for this place: the `!` merely quiets the compiler, and a missing one
  // throws when the callback runs. The pivot leaves 18 units below it, which is why the box starts
  // at -18.
  const building = cutOut(200, 180, [100, 162], () => pictures()[`Copy/fuben/${place}`]!.draw());
  return {
    drawings: { building },
    rig: () => ({
      box: [-100, -18, 200, 180],
      bones: [{ name: 'root' }, { name: 'building', parent: 'root' }],
      parts: [{ name: 'building', bone: 'building', drawing: 'building' }],
      clips: { newAnimation: { length: 2, bones: { building: { size: [at(1, 1.02, 0.96)] } } } },
    }),
  };
}

export const spineFigures = () => new Map([['Spine/stagearrow/stagearrow', arrow()]]);

export const dragonBonesFigures = () =>
  new Map([
    ['newCopy/flames/flames', flames()],
    ['newCopy/backgroundLight/backgroundLight', glow()],
    ['allBones/kaisuo/kaisuo', unlocking()],
    ['homeScene/Home_amphibious_scene/kaisuo/kaisuo', unlocking()],
    ...Array.from({ length: 11 }, (_, place): [string, Figure] => {
      // The path has two digits while `landmark` gets the bare number: place 3 gives `fuben03`,
      // place 10 gives `fuben10`.
      const name = `fuben${String(place).padStart(2, '0')}`;
      return [`Copy/buliding/${name}/${name}`, landmark(place)];
    }),
  ]);
