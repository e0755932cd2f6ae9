import { effects } from './cut-outs';
import { at, type Clip, type Figure } from './rig';

/** Where they twinkle, and when, in seconds. */
const twinkles = [
  [-30, 28, 0.1],
  [32, 10, 0.6],
  [-14, -28, 1.1],
  [24, 34, 1.5],
] as const;

/** Little stars that twinkle in the clip of that name. */
function sparkleFigure(clip: string): Figure {
  const stars = twinkles.map(([x, y], index) => ({ name: `star${index}`, parent: 'root', x, y }));
  return {
    drawings: { star: effects.star() },
    rig: () => ({
      box: [-50, -50, 100, 100],
      bones: [{ name: 'root' }, ...stars],
      parts: stars.map(({ name }) => ({ name, bone: name, drawing: 'star', hidden: true })),
      clips: { [clip]: twinkling() },
    }),
  };
}

function twinkling(): Clip {
  const clip: Clip & Required<Pick<Clip, 'bones' | 'fades'>> = { length: 2.2, bones: {}, fades: {} };
  for (const [index, [, , start]] of twinkles.entries()) {
    clip.bones[`star${index}`] = {
      size: [at(start, 0.1, 0.1, 'slower'), at(start + 0.25, 0.8, 0.8), at(start + 0.6, 0.1, 0.1)],
      turn: [at(start, 0), at(start + 0.6, 90)],
    };
    clip.fades[`star${index}`] = [at(start, 0), at(start + 0.1, 1), at(start + 0.4, 1), at(start + 0.6, 0)];
  }
  return clip;
}

/** Over the most precious items and monsters, and over a day that can be signed. */
export const dragonBonesFigures = () =>
  new Map([
    ['allBones/wupinTX2/wupinTX2', sparkleFigure('wupinxingmu1')],
    ['allBones/qiandao/qiandao', sparkleFigure('qiandao')],
  ]);
