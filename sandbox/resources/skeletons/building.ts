import { type ToneName, tones } from '../pictures/look';
import { arch, board, flag, gate, group, house, smoke, totemPole, vortex } from './building-art';
import { motifCutOut } from './cut-outs';
import { at, type Clip, type Drawing, type Figure } from './rig';

const folder = 'homeScene/Home_amphibious_scene/';

/** A house of the tribe: the colour of its roof, what its board shows, and what stands beside it. */
interface House {
  roof: ToneName;
  board: string;
  left?: string;
  right?: string;
}

/** By building type. They grow with their level in three tiers. */
const houses: Readonly<Record<number, House>> = {
  1: { roof: 'red', board: 'crown', left: 'long-drum', right: 'moai' },
  4: { roof: 'orange', board: 'crossed-swords', left: 'bullseye', right: 'meat-on-bone' },
  7: { roof: 'grey', board: 'locked', left: 'chains', right: 'skull' },
  8: { roof: 'green', board: 'money-bag', left: 'amphora', right: 'basket' },
  10: { roof: 'red', board: 'trophy', left: 'shield', right: 'axe' },
  11: { roof: 'purple', board: 'egg', left: 'hatching-chick', right: 'nest-with-eggs' },
  13: { roof: 'wood', board: 'axe', left: 'wood', right: 'evergreen-tree' },
  14: { roof: 'grey', board: 'pick', left: 'rock', right: 'rock' },
  15: { roof: 'blue', board: 'alembic', left: 'scroll', right: 'telescope' },
  16: { roof: 'purple', board: 'hourglass-not-done', left: 'ladder', right: 'candle' },
  17: { roof: 'green', board: 'scroll', left: 'potted-plant', right: 'basket' },
  18: { roof: 'gold', board: 'gem-stone', left: 'amphora', right: 'crystal-ball' },
};

/** Buildings of one look, by what follows the folder in their path. */
const singles: Readonly<Record<string, () => Record<string, Drawing>>> = {
  LXtuteng: () => ({ middle: totemPole(), left: motifCutOut('fire', 44), right: motifCutOut('fire', 44) }),
  LXchengmen: () => ({ middle: gate() }),
  LXmofa: () => ({ middle: house(2, tones.purple), board: board('crystal-ball'), smoke: smoke() }),
  LXfeixing: () => ({ middle: house(2, tones.blue), board: board('wing'), flag: flag(tones.blue) }),
  LXdanlu: () => ({
    middle: group(['fire', 86, 84], ['fire', 154, 84], ['pot-of-food', 120, 140, 26]),
    smoke: smoke(),
  }),
  'timedoor/timedoor': () => ({ vortex: vortex(), middle: arch(), flag: flag(tones.purple) }),
  zhuchengZhengfu: () => ({
    middle: house(3, tones.grey),
    board: board('chains'),
    flag: flag(tones.purple),
    smoke: smoke(),
  }),
};

/** All buildings of the town by resource path. */
export function spineFigures(): Map<string, Figure> {
  const found = new Map<string, Figure>();
  for (const tier of [1, 2, 3]) {
    for (const [type, look] of Object.entries(houses)) {
      const number = `${type}0${tier}`;
      found.set(`${folder}${number}/${number}`, buildingFigure(houseDrawings(look, tier)));
    }
    const field = `120${tier}`;
    found.set(`${folder}${field}/${field}`, buildingFigure({ middle: sunflowers(tier) }));
  }
  for (const [path, drawings] of Object.entries(singles))
    found.set(folder + path, buildingFigure(drawings()));
  return found;
}

function houseDrawings(look: House, tier: number): Record<string, Drawing> {
  return {
    middle: house(tier, tones[look.roof]),
    board: board(look.board),
    smoke: smoke(),
    ...(tier > 1 && look.left && { left: motifCutOut(look.left, 42) }),
    ...(look.right && { right: motifCutOut(look.right, 46) }),
    ...(tier === 3 && { flag: flag(tones[look.roof]) }),
  };
}

function sunflowers(tier: number): Drawing {
  const back: [string, number, number, number] = ['sunflower', 74, 88, 14];
  const all: Parameters<typeof group> = [['sunflower', 170, 92, 12], back, ['living-sunflower', 122, 138]];
  return group(...all.slice(3 - tier));
}

function buildingFigure(drawings: Record<string, Drawing>): Figure {
  return {
    drawings,
    rig: () => ({
      box: [-120, 0, 240, 220],
      bones: [
        { name: 'root' },
        { name: 'middle', parent: 'root' },
        { name: 'vortex', parent: 'root', y: 92 },
        { name: 'board', parent: 'middle', y: 122 },
        { name: 'left', parent: 'root', x: -88, y: 6 },
        { name: 'right', parent: 'root', x: 90, y: 4 },
        { name: 'flag', parent: 'middle', y: 186 },
        { name: 'smoke1', parent: 'middle', x: 26, y: 118 },
        { name: 'smoke2', parent: 'middle', x: 26, y: 118 },
      ],
      parts: [
        { name: 'vortex', bone: 'vortex', drawing: 'vortex' },
        { name: 'flag', bone: 'flag', drawing: 'flag' },
        { name: 'smoke1', bone: 'smoke1', drawing: 'smoke', hidden: true },
        { name: 'smoke2', bone: 'smoke2', drawing: 'smoke', hidden: true },
        { name: 'middle', bone: 'middle', drawing: 'middle' },
        { name: 'board', bone: 'board', drawing: 'board' },
        { name: 'left', bone: 'left', drawing: 'left' },
        { name: 'right', bone: 'right', drawing: 'right' },
      ],
      clips: { animation: life },
    }),
  };
}

/** Breathes a little, lets its board swing and its smoke rise. */
const life: Clip = {
  length: 2.4,
  bones: {
    middle: { size: [at(0.6, 1.008, 0.985), at(1.2, 1, 1), at(1.8, 1.008, 0.985)] },
    vortex: { turn: [at(0, 0, 'even'), at(0.8, -120, 'even'), at(1.6, -240, 'even'), at(2.4, -360)] },
    board: { turn: [at(0, -5), at(1.2, 5), at(2.4, -5)] },
    left: { size: [at(0.7, 0.97, 1.05), at(1.4, 1.03, 0.97)] },
    right: { size: [at(1, 0.97, 1.05), at(1.7, 1.03, 0.97)] },
    flag: {
      size: [at(0.6, 0.88, 1.05), at(1.2, 1, 1), at(1.8, 0.88, 1.05)],
      turn: [at(0.9, 5), at(1.8, -3)],
    },
    smoke1: {
      move: [at(0, 0, 0, 'even'), at(1.4, 26, 76)],
      size: [at(0, 0.5, 0.5), at(1.4, 1.3, 1.3), at(2.4, 1.3, 1.3)],
    },
    smoke2: {
      move: [at(1, 0, 0, 'even'), at(2.4, 22, 76)],
      size: [at(1, 0.5, 0.5), at(2.4, 1.3, 1.3)],
    },
  },
  fades: {
    smoke1: [at(0, 0), at(0.3, 0.9), at(1.4, 0)],
    smoke2: [at(1, 0), at(1.3, 0.9), at(2.4, 0)],
  },
};
