import type { Spine } from '#engine';
import { readList, tables } from '../../core/tables/tables';
import { showFigure } from './refill';

/** Lets a monster stand on its card, above a floor as high as its row says. */
export function showOnCard(bone: Spine, monsterId: number, floor: number, larger = 0): void {
  const row = tables.MonsterData[monsterId];
  const [x = 0, y = 0] = readList<number>(row?.cardPos);
  bone.node.moveTo(x, floor + y);
  bone.node.scale = (row?.cardScale ?? 1) + larger;
  showFigure(bone, monsterId);
}
