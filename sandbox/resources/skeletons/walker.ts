import { monsters } from '../../monsters';
import { figureOf } from './monster';
import { type Figure, withClips } from './rig';

/** The little monster that walks while players wait. */
function walkerFigure(): Figure {
  return withClips(figureOf(monsters.get(10025)!), ['walk']);
}

export const dragonBonesFigures = () => new Map([['Copy/zhuangchang/zhuangchang', walkerFigure()]]);
