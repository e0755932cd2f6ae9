import type { Node, Prefab } from '#engine';
import type { CellEntry } from '../ui/cells/Cell';
import { showItems } from '../ui/cells/show-item';
import { tellAbout } from '../ui/information/tell-about';

/** Shows what a gift holds, in small cells that tell about themselves. What was taken is grey. */
export function showGoods(place: Node, factory: Prefab, goods: readonly CellEntry[], isTaken = false): void {
  for (const cell of showItems(place, factory, goods)) {
    cell.set_Item_hui(isTaken ? 1 : 0);
    cell.set_finish_fun((id) => tellAbout(place, id));
  }
}
