/*
 * Tells a picture story as one figure with six clips of equal length. `cast` supplies the drawings
 * and `chapters` the movements; `storyFigure` joins them, using the keys of `cast` as names of
 * bones, parts and drawings, so a track or fade in a chapter must use one of those keys.
 * `spineFigures` offers that one figure under two paths with different lists of clips. The tables
 * are built when the module loads, so `length` and `shown` must stand before `chapters`.
 */
import { monsters } from '../../monsters';
import { land } from '../pictures/lands';
import { logo } from '../pictures/logo';
import { childFigure } from './adventurer';
import { cutOut, effects, motifCutOut } from './cut-outs';
import { hops, jumps, type Way } from './hops';
import { figureOf } from './monster';
import {
  at,
  type Clip,
  type Drawing,
  type Figure,
  type NumberKey,
  type Part,
  type Rig,
  type Track,
  withClips,
} from './rig';
import { still } from './still';

/** The stories told by pictures, by resource path: the long one for a new role, its beginning for the tutorial. */
export function spineFigures(): Map<string, Figure> {
  // The order of the keys in `chapters` matters: the shorter story takes the first three,
  // `animation1` to `animation3`. A chapter inserted before them would change what it tells.
  const names = Object.keys(chapters);
  const whole = storyFigure();
  return new Map([
    ['Spine/OP1/OP1', withClips(whole, names)],
    ['Spine/OP2/OP2', withClips(whole, names.slice(0, 3))],
  ]);
}

/** Where all stand, below the middle of the screen. */
const ground = -215;

/** Who and what appears, from back to front. */
const cast: Record<string, () => Drawing> = {
  // The entries are functions, so nothing is made until `storyFigure` calls them. Moving an entry
  // changes what covers what.
  meadow: () => scenery(0),
  wasteland: () => scenery(3),
  rays: effects.aura,
  // It gets a box of its own, wider and taller than the default one in `still`, which sets the
  // size of the drawing.
  volcano: () => monster(60001, [-100, -14, 220, 170]),
  nest: () => motifCutOut('empty-nest', 120),
  egg: () => motifCutOut('egg', 70, { dark: '#8a4a12' }),
  bear: () => monster(10001),
  panda: () => monster(10007),
  fox: () => monster(10014),
  frog: () => monster(10019),
  dragon: () => monster(10017),
  child: () => still(childFigure(1, 'side'), [-80, -14, 180, 190]),
  puff: effects.puff,
  alert: () => motifCutOut('red-exclamation-mark', 60),
  title: () => cutOut(logo.width, logo.height, [logo.width / 2, logo.height / 2], logo.draw),
};

/**
 * The pivot is the middle of the picture. With 1400 units of width against a box of 960, 220 are
 * spare on either side, so the slide of 30 in the first chapter shows no edge.
 */
function scenery(index: number): Drawing {
  return cutOut(1400, 640, [700, 320], () => land(index, 1400, 640));
}

/**
 * The id must exist in `monsters`, as the `!` does not check it. Without a box, `undefined` is
 * passed on and the default of `still` applies.
 */
function monster(id: number, box?: Rig['box']): Drawing {
  return still(figureOf(monsters.get(id)!), box);
}

function storyFigure(): Figure {
  // Whatever is not listed here stands on the ground, and its moves count from there: the egg at
  // 62 is really at -215 + 62 = -153. Rays, title and landscapes count from the middle of the
  // screen instead.
  const stands = (name: string) => !['meadow', 'wasteland', 'rays', 'title'].includes(name);
  return {
    drawings: Object.fromEntries(Object.entries(cast).map(([name, draw]) => [name, draw()])),
    // All parts are hidden, so a chapter has to fade in whatever it wants seen; moving a bone is
    // not enough.
    rig: () => ({
      box: [-480, -320, 960, 640],
      bones: [
        { name: 'root' },
        ...Object.keys(cast).map((name) => ({ name, parent: 'root', y: stands(name) ? ground : 0 })),
      ],
      parts: Object.keys(cast).map((name): Part => {
        // The scale belongs to the part and not to the bone, so distances in the chapters are not
        // enlarged by 1.3.
        const scale = stands(name) ? 1.3 : 1;
        return { name, bone: name, drawing: name, scale, hidden: true };
      }),
      clips: chapters,
    }),
  };
}

/** Shown from a moment on, to the end of the clip. */
function from(start: number, length: number): NumberKey[] {
  // A later start fades in over 0.06: `from(1.64, 2.8)` gives 0 at 1.64, then 1 at 1.7 and at 2.8.
  // With a start of 0 there is no fade.
  return start > 0 ? [at(start, 0), at(start + 0.06, 1), at(length, 1)] : [at(0, 1), at(length, 1)];
}

/** One movement after another. */
function then(...ways: Way[]): Way {
  // Keys are strung together with their times unchanged, so the ways must be passed in order of
  // time and must not overlap.
  return { move: ways.flatMap(({ move }) => move), size: ways.flatMap(({ size }) => size) };
}

/**
 * A single key without any size. At the end of a chain it keeps the place fixed until the clip is
 * over; at the beginning it sets where the figure starts.
 */
function stand(time: number, x: number): Way {
  return { move: [at(time, x, 0)], size: [] };
}

function stay(x: number, length: number): Track {
  return { move: [at(0, x, 0), at(length, x, 0)] };
}

const length = 2.8;
/**
 * Many fades hold this same array, so changing it in place would change them all.
 */
const shown = from(0, length);

/**
 * The times within a chapter depend on one another. In `animation2` egg and rays land at 0.9, just
 * when the dust begins; in `animation3` the egg fades out from 1.62 to 1.7 while the dragon fades
 * in from 1.64 to 1.7. Places are also handed on: `animation6` starts everybody at the x where
 * `animation5` left them, such as the bear at -200 and the fox at 240, so both need changing
 * together. Entrances start at 760 to either side, well outside the box, which ends at 480.
 */
const chapters: Record<string, Clip> = {
  /** Monsters play in their valley. */
  animation1: {
    length,
    bones: {
      meadow: { move: [at(0, 30, 0, 'even'), at(length, -30, 0)] },
      bear: then(hops(0.1, -760, -150, 4), jumps(1.4, -150), stand(length, -150)),
      panda: then(hops(0.3, 760, 150, 4), jumps(1.6, 150), stand(length, 150)),
      frog: then(hops(0.7, -760, -330, 3), jumps(1.7, -330), stand(length, -330)),
    },
    fades: { meadow: shown, bear: shown, panda: shown, frog: shown },
  },
  /** An egg falls from the sky. */
  animation2: {
    length,
    bones: {
      nest: stay(0, length),
      rays: {
        move: [at(0, 0, 420, 'faster'), at(0.9, 0, -130), at(length, 0, -130)],
        size: [at(0, 0.6, 0.6), at(0.9, 0.8, 0.8), at(1.4, 2.4, 2.4), at(length, 2.2, 2.2)],
        turn: [at(length, 80)],
      },
      egg: {
        move: [
          at(0, 0, 560, 'faster'),
          at(0.9, 0, 62, 'slower'),
          at(1.1, 0, 120, 'faster'),
          at(1.3, 0, 62),
          at(length, 0, 62),
        ],
        size: [at(0.85, 0.9, 1.15), at(0.96, 1.2, 0.8), at(1.1, 1, 1), at(1.36, 1.12, 0.9), at(1.5, 1, 1)],
        turn: [at(1.6, 0), at(1.75, 9), at(1.9, -9), at(2.05, 0), at(2.3, 8), at(2.45, -8), at(2.6, 0)],
      },
      puff: { size: [at(0.9, 0.6, 0.4, 'slower'), at(1.5, 3, 1.6)] },
    },
    fades: {
      meadow: shown,
      nest: shown,
      egg: shown,
      rays: [at(0, 1), at(1.2, 1), at(length, 0.6)],
      puff: [at(0.9, 0), at(0.94, 1), at(1.1, 0.9), at(1.5, 0)],
    },
  },
  /** A child of the tribe finds it, and a little dragon hatches. */
  animation3: {
    length,
    bones: {
      nest: stay(0, length),
      child: then(hops(0.1, -760, -190, 4), jumps(1.9, -190), stand(length, -190)),
      alert: {
        move: [at(0, -130, 190), at(length, -130, 190)],
        size: [at(1.15, 0.2, 0.2, 'beyond'), at(1.35, 1, 1)],
      },
      egg: {
        move: [at(0, 0, 62), at(length, 0, 62)],
        turn: [at(1, 0), at(1.1, 12), at(1.2, -12), at(1.3, 14), at(1.4, -14), at(1.5, 14), at(1.6, 0)],
        size: [at(1.5, 1, 1, 'faster'), at(1.7, 1.4, 1.4), at(length, 1.4, 1.4)],
      },
      rays: {
        move: [at(0, 0, -130), at(length, 0, -130)],
        size: [at(1.5, 0.2, 0.2, 'slower'), at(1.8, 2.6, 2.6), at(length, 2.4, 2.4)],
        turn: [at(length, 80)],
      },
      dragon: {
        move: [
          at(0, 0, 50),
          at(1.66, 0, 50, 'slower'),
          at(1.9, 0, 150, 'faster'),
          at(2.15, 0, 50),
          at(length, 0, 50),
        ],
        size: [
          at(1.66, 0.3, 0.3, 'beyond'),
          at(1.95, 0.8, 0.8),
          at(2.2, 0.86, 0.72),
          at(2.35, 0.8, 0.8),
          at(length, 0.8, 0.8),
        ],
      },
    },
    fades: {
      meadow: shown,
      nest: shown,
      child: shown,
      alert: [at(1.15, 0), at(1.2, 1), at(1.8, 1), at(1.95, 0), at(length, 0)],
      egg: [at(0, 1), at(1.62, 1), at(1.7, 0), at(length, 0)],
      rays: [at(1.5, 0), at(1.6, 1), at(length, 0.8)],
      dragon: from(1.64, length),
    },
  },
  /** Far away the mountain wakes up in a bad mood. */
  animation4: {
    length,
    bones: {
      wasteland: { move: [at(1.1, 0, 0), at(1.16, 8, 5), at(1.22, -8, -5), at(1.28, 6, 4), at(1.34, 0, 0)] },
      volcano: {
        move: [at(0, 0, -360, 'slower'), at(1.1, 0, 0), at(length, 0, 0)],
        size: [
          at(0, 1.7, 1.7),
          at(1.1, 1.8, 1.6),
          at(1.4, 1.66, 1.78),
          at(2.1, 1.76, 1.64),
          at(length, 1.7, 1.7),
        ],
      },
      puff: { size: [at(1, 1, 0.6, 'slower'), at(1.8, 5, 2.2)] },
    },
    fades: {
      wasteland: shown,
      volcano: shown,
      puff: [at(0.9, 0), at(1, 1), at(1.2, 0.9), at(1.8, 0)],
    },
  },
  /** The tribe gathers. */
  animation5: {
    length,
    bones: {
      child: stay(-40, length),
      dragon: { ...stay(90, length), size: [at(0, 0.8, 0.8), at(length, 0.8, 0.8)] },
      bear: then(hops(0.1, -760, -200, 4), jumps(1.7, -200), stand(length, -200)),
      fox: then(hops(0.25, 760, 240, 4), jumps(1.8, 240), stand(length, 240)),
      frog: then(hops(0.5, -760, -350, 3), jumps(1.9, -350), stand(length, -350)),
      panda: then(hops(0.6, 760, 390, 3), jumps(1.75, 390), stand(length, 390)),
    },
    fades: { meadow: shown, child: shown, dragon: shown, bear: shown, fox: shown, frog: shown, panda: shown },
  },
  /** And sets out. */
  animation6: {
    length,
    bones: {
      child: then(stand(0, -40), jumps(0.9, -40), stand(length, -40)),
      dragon: {
        ...then(stand(0, 90), jumps(1, 90), stand(length, 90)),
        size: [at(0, 0.8, 0.8), at(length, 0.8, 0.8)],
      },
      bear: then(stand(0, -200), jumps(0.95, -200), stand(length, -200)),
      fox: then(stand(0, 240), jumps(0.9, 240), stand(length, 240)),
      frog: then(stand(0, -350), jumps(1.05, -350), stand(length, -350)),
      panda: then(stand(0, 390), jumps(1, 390), stand(length, 390)),
      rays: {
        move: [at(0, 0, 110), at(length, 0, 110)],
        size: [at(0.8, 1, 1, 'slower'), at(1.4, 4, 4), at(length, 4.2, 4.2)],
        turn: [at(length, 60)],
      },
      title: {
        move: [
          at(0, 0, 480, 'hold'),
          at(0.5, 0, 480, 'faster'),
          at(0.85, 0, 130, 'slower'),
          at(1, 0, 150, 'faster'),
          at(1.14, 0, 130),
          at(length, 0, 130),
        ],
        size: [at(0.8, 0.96, 1.06), at(0.9, 1.07, 0.84), at(1.05, 0.98, 1.04), at(1.2, 1, 1)],
      },
    },
    fades: {
      meadow: shown,
      rays: [at(0.8, 0), at(1, 0.9), at(length, 0.9)],
      title: shown,
      child: shown,
      dragon: shown,
      bear: shown,
      fox: shown,
      frog: shown,
      panda: shown,
    },
  },
};
