import type { Node, Prefab } from '#engine';
import type { CellEntry } from '../ui/cells/Cell';
import { showGoods } from '../ui/information/show-goods';

/** Shows what a gift holds, in small cells. What was taken is grey. */
export function showGift(place: Node, factory: Prefab, goods: readonly CellEntry[], isTaken = false): void {
  for (const cell of showGoods(place, place, factory, goods)) cell.set_Item_hui(isTaken ? 1 : 0);
}
