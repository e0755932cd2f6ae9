import type { Node, Prefab } from '#engine';
import type { Owner } from '../../core/common/dymaicLoader';
import type { CellEntry } from '../cells/Cell';
import type { ItemHolder } from '../cells/ItemHolder';
import { showItems } from '../cells/show-item';
import { tellAbout } from './tell-about';

/** Shows goods in a node; a tap on one of them tells what it is. */
export function showGoods(
  owner: Owner,
  place: Node,
  factory: Prefab,
  goods: readonly CellEntry[],
  big = false,
): ItemHolder[] {
  const cells = showItems(place, factory, goods, big);
  for (const cell of cells) cell.set_finish_fun((id) => tellAbout(owner, id));
  return cells;
}
