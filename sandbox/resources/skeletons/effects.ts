import { kit } from '../pictures/kit';
import { tones } from '../pictures/look';
import { cutOut, effects, motifCutOut } from './cut-outs';
import { lightningFigure } from './lightning';
import { at, type Clip, type Drawing, type Figure, type NumberKey, type Track, withClips } from './rig';

const spark = motifCutOut('sparkles', 46, { dark: '#a5610a', pivot: [0.62, 0.55] });

/** Little lights of the result screens by resource path, in the Spine format. */
export function spineFigures(): Map<string, Figure> {
  return new Map([
    ['Spine/levelupspark/levelupspark', effect(spark, { animation: glitter })],
    ['Spine/levelupshine/levelupshine', effect(spark, { animation: shine })],
    ['Spine/starwin/starwin', effect(enlarged('star'), { animation: won })],
    ['Spine/starfail/starfail', effect(enlarged('star_empty'), { animation: lost })],
    ['Spine/head_reward/head_reward', effect(sign('wrapped-gift'), { animation: greet, loop: turn })],
    ['Spine/head_win/head_win', effect(sign('trophy'), { animation: greet, loop: turn })],
    ['Spine/head_lose/head_lose', effect(sign('face-with-head-bandage'), { animation: drop, loop: sway })],
    ['Spine/power_up/power_up', effect(sign('flexed-biceps'), { animation: greet })],
    ['Spine/evolve/evolve', effect(sign('dna'), { animation1: greet, animation2: turn })],
    [
      'Spine/breakthrough/breakthrough',
      effect(sign('collision'), { animation1: greet, animation2: turn, animation3: shine }),
    ],
    ['Spine/head_level/head_level', effect(sign('glowing-star'), { animation1: greet, animation2: turn })],
    ['Spine/head_vip/head_vip', effect(sign('crown'), { animation1: greet, animation2: turn })],
    ['Spine/monster_level/monster_level', effect(arrowUp(), { animation: rise })],
    ['Spine/lightning/lightning', lightningFigure()],
  ]);
}

/** Those in the DragonBones format. */
export function dragonBonesFigures(): Map<string, Figure> {
  return new Map([
    ['allBones/lvUpbarTX/lvUpbarTX', effect(spark, { exp_shengji: shine })],
    [
      'allBones/haoyouqiyuan/haoyouqiyuan',
      effect(sign('honey-pot'), { qiyuanguanzi: sway, qiyuanguanzistop: turn }),
    ],
    ['allBones/saomiaoTX/saomiaoTX', sweep()],
    [
      'allBones/chouGuaiTX/chouGuaiTX',
      effect(spark, { guaiwubeijing: turn, baozhatexiao: dazzle, leidatexiao: turn }),
    ],
    ['allBones/shouji/shouji', effect(sign('four-leaf-clover'), { shouji: turn })],
    ['allBones/monsterLevUp/monsterLevUp', effect(arrowUp(), { shengji: rise })],
    ['allBones/jinjiTX/jinjiTX', effect(sign('trophy'), { jinji: greet })],
    ['allBones/jiangjiTX/jiangjiTX', effect(sign('broken-heart'), { jiangji: drop })],
    ['allBones/upLevelTX/upLevelTX', effect(arrowUp(), { weishengji: gain, shengji: rise })],
  ]);
}

/** The light that goes round on a radar. */
function sweep(): Figure {
  const light = cutOut(640, 640, [320, 320], () => {
    const slices = [0, 1, 2, 3, 4, 5].map((slice) => {
      const [from, to] = [slice, slice + 1].map((at) => (at * Math.PI) / 18);
      const point = (angle = 0) => `${320 + 310 * Math.cos(angle)} ${320 + 310 * Math.sin(angle)}`;
      return `<path d="M320 320L${point(from)}A310 310 0 0 1 ${point(to)}Z" fill="#7be04a" opacity="${0.5 - 0.08 * slice}"/>`;
    });
    return `<circle cx="320" cy="320" r="310" fill="none" stroke="#3f8f1d" stroke-width="6" opacity=".5"/>${slices.join('')}`;
  });
  return {
    drawings: { light },
    rig: () => ({
      box: [-320, -320, 640, 640],
      bones: [{ name: 'root' }, { name: 'light', parent: 'root' }],
      parts: [{ name: 'light', bone: 'light', drawing: 'light' }],
      clips: { leida: { length: 1.2, bones: { light: { turn: [at(0, 0, 'even'), at(1.2, -360)] } } } },
    }),
  };
}

function arrowUp(): Drawing {
  const { light, main, dark, line } = tones.green;
  return cutOut(60, 64, [30, 32], () => {
    const arrow = 'M30 6L54 32H41V56H19V32H6z';
    return (
      `<path d="${arrow}" fill="${line}" stroke="${line}" stroke-width="10" stroke-linejoin="round"/><path d="${arrow}" fill="${dark}"/>` +
      `<path d="M30 6L54 32H41V50H19V32H6z" fill="${main}"/><path d="M30 10L46 28H36L28 22L22 46V30H12z" fill="${light}" opacity=".8"/>`
    );
  });
}

/** Peeps over the ribbon at the head of a box. */
function sign(motif: string): Drawing {
  return motifCutOut(motif, 88, { pivot: [0.5, 0.6] });
}

/** One of the kit's pictures at twice its size. */
function enlarged(name: 'star' | 'star_empty'): Drawing {
  const { width, height, draw } = kit[name];
  return cutOut(2 * width, 2 * height, [width, height], () => `<g transform="scale(2)">${draw()}</g>`);
}

const sparks = ['spark0', 'spark1', 'spark2', 'spark3', 'spark4', 'spark5'];

/** A drawing with rays behind it and little stars around it. */
function effect(middle: Drawing, clips: Record<string, Clip>): Figure {
  const whole: Figure = {
    drawings: { middle, rays: effects.aura(), star: effects.star() },
    rig: () => ({
      box: [-50, -50, 100, 100],
      bones: [{ name: 'root' }, ...['rays', 'middle', ...sparks].map((name) => ({ name, parent: 'root' }))],
      parts: [
        { name: 'rays', bone: 'rays', drawing: 'rays', hidden: true },
        ...sparks.map((name) => ({ name, bone: name, drawing: 'star', hidden: true as const })),
        { name: 'middle', bone: 'middle', drawing: 'middle' },
      ],
      clips,
    }),
  };
  return withClips(whole, Object.keys(clips));
}

/** Little stars fly out in a ring and fade. */
function scatter(start: number, end: number, distance: number) {
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  sparks.forEach((name, index) => {
    const angle = (2 * Math.PI * (index + 0.25)) / sparks.length;
    const [x, y] = [distance * Math.cos(angle), distance * Math.sin(angle)];
    bones[name] = { move: [at(start, x * 0.3, y * 0.3, 'slower'), at(end, x, y)], turn: [at(end, 150)] };
    fades[name] = [at(start, 0), at(start + 0.05, 1), at((start + end) / 2, 1), at(end, 0)];
  });
  return { bones, fades };
}

/** Runs along a bar that fills: twinkles and leaves stars behind. */
const glitter: Clip = {
  length: 0.6,
  bones: {
    middle: { size: [at(0.15, 1.25, 1.25), at(0.3, 0.85, 0.85), at(0.45, 1.15, 1.15)], turn: [at(0.3, 12)] },
    rays: { size: [at(0, 0.4, 0.4), at(0.3, 0.5, 0.5), at(0.6, 0.4, 0.4)] },
    spark0: { move: [at(0, 0, 4, 'slower'), at(0.6, -46, 16)], size: [at(0, 0.6, 0.6), at(0.6, 0.2, 0.2)] },
    spark1: { move: [at(0, 0, -4, 'slower'), at(0.6, -56, -12)], size: [at(0, 0.7, 0.7), at(0.6, 0.2, 0.2)] },
  },
  fades: {
    rays: [at(0, 0.9), at(0.6, 0.9)],
    spark0: [at(0, 1), at(0.6, 0)],
    spark1: [at(0, 0), at(0.1, 1), at(0.5, 0)],
  },
};

const burst = scatter(0.04, 0.5, 74);

/** Flares up once, when a bar is full or a reward comes, and does not hide that for long. */
const shine: Clip = {
  length: 0.5,
  bones: {
    ...burst.bones,
    middle: { size: [at(0, 0.4, 0.4, 'slower'), at(0.12, 1.6, 1.6), at(0.5, 1.2, 1.2)], turn: [at(0.5, 40)] },
    rays: { size: [at(0, 0.2, 0.2, 'slower'), at(0.2, 1, 1), at(0.5, 1.1, 1.1)], turn: [at(0.5, 30)] },
  },
  fade: [at(0.12, 1), at(0.5, 0)],
  fades: { ...burst.fades, rays: [at(0, 1), at(0.15, 1), at(0.5, 0)] },
};

const cheer = scatter(0.28, 0.9, 80);

/** A star falls into its place and stays. */
const won: Clip = {
  length: 1,
  bones: {
    ...cheer.bones,
    middle: {
      size: [at(0, 2.4, 2.4, 'faster'), at(0.26, 0.85, 0.85, 'slower'), at(0.42, 1.12, 1.12), at(0.58, 1, 1)],
      turn: [at(0, -70, 'faster'), at(0.26, 0)],
    },
    rays: { size: [at(0.26, 0.3, 0.3, 'slower'), at(0.6, 0.95, 0.95), at(1, 1, 1)], turn: [at(1, 40)] },
  },
  fade: [at(0, 0), at(0.1, 1)],
  fades: { ...cheer.fades, rays: [at(0.25, 0), at(0.3, 1), at(0.6, 0.8), at(1, 0)] },
};

/** An empty place for a star, which shakes its head. */
const lost: Clip = {
  length: 0.7,
  bones: {
    middle: {
      size: [at(0, 0.6, 0.6, 'beyond'), at(0.2, 1, 1)],
      turn: [at(0.2, 0), at(0.3, 9), at(0.42, -7), at(0.54, 4)],
    },
  },
  fade: [at(0, 0), at(0.14, 1)],
};

const welcome = scatter(0.12, 0.9, 170);

/** How large the rays are behind the head of a box. The long ones stand 60 degrees apart. */
const RAYS = 2.3;

/** A sign pops up in front of its rays. */
const greet: Clip = {
  length: 1.2,
  bones: {
    ...welcome.bones,
    middle: { size: [at(0, 0.2, 0.2, 'beyond'), at(0.3, 1, 1)], turn: [at(0, -25), at(0.3, 6), at(0.45, 0)] },
    rays: {
      size: [at(0, 0.4, 0.4, 'slower'), at(0.5, RAYS, RAYS), at(1.2, RAYS, RAYS)],
      turn: [at(0, -12, 'even'), at(1.2, 0)],
    },
  },
  fades: { ...welcome.fades, rays: [at(0, 0), at(0.25, 1), at(1.2, 1)] },
};

/** The rays turn on, without an end. */
const turn: Clip = {
  length: 6,
  bones: {
    middle: { size: [at(1.5, 1.06, 1.06), at(3, 1, 1), at(4.5, 1.06, 1.06)] },
    rays: { size: [at(0, RAYS, RAYS), at(6, RAYS, RAYS)], turn: [at(0, 0, 'even'), at(6, 60)] },
  },
  fades: { rays: [at(0, 1), at(6, 1)] },
};

/** The same brighter, and little stars fly out again and again. */
const dazzle: Clip = {
  length: 6,
  bones: { ...turn.bones, ...scatter(0, 3, 170).bones },
  fades: { ...scatter(0, 3, 170).fades, rays: [at(0, 1), at(6, 1)] },
};

/** A sign sinks into its place. */
const drop: Clip = {
  length: 0.7,
  bones: {
    middle: {
      move: [at(0, 0, 60, 'faster'), at(0.3, 0, 0, 'slower'), at(0.4, 0, 8), at(0.5, 0, 0)],
      turn: [at(0.3, 0), at(0.45, -8), at(0.6, 5)],
    },
  },
  fade: [at(0, 0), at(0.15, 1)],
};

const sway: Clip = {
  length: 3,
  bones: { middle: { turn: [at(0.75, 5), at(1.5, 0), at(2.25, -5)] } },
};

const around = scatter(0.1, 0.7, 60);

/** A little arrow hops up. */
const gain: Clip = {
  length: 0.7,
  bones: {
    middle: {
      move: [at(0, 0, -20, 'slower'), at(0.3, 0, 10), at(0.7, 0, 30)],
      size: [at(0, 0.2, 0.2, 'beyond'), at(0.2, 0.6, 0.6), at(0.7, 0.6, 0.6)],
    },
  },
  fade: [at(0, 0), at(0.1, 1), at(0.45, 1), at(0.7, 0)],
};

/** Shoots up over a monster that has reached a new level. */
const rise: Clip = {
  length: 0.9,
  bones: {
    ...around.bones,
    middle: {
      move: [at(0, 0, -30, 'slower'), at(0.35, 0, 14), at(0.9, 0, 40)],
      size: [at(0, 0.3, 0.3, 'beyond'), at(0.25, 1, 1)],
    },
    rays: { size: [at(0, 0.2, 0.2, 'slower'), at(0.4, 0.75, 0.75), at(0.9, 0.8, 0.8)], turn: [at(0.9, 30)] },
  },
  fade: [at(0, 0), at(0.1, 1), at(0.6, 1), at(0.9, 0)],
  fades: { ...around.fades, rays: [at(0, 1), at(0.45, 1), at(0.9, 0)] },
};
