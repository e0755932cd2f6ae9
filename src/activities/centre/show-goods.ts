import type { Component, Node, Prefab } from '#engine';
import type { CellEntry } from '../../ui/cells/Cell';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { showItems } from '../../ui/cells/show-item';
import { tellAbout } from '../../ui/information/tell-about';

/** Shows goods in a node; a tap on one of them tells what it is. */
export function showGoods(
  owner: Component,
  place: Node,
  factory: Prefab,
  goods: readonly CellEntry[],
  big = false,
): ItemHolder[] {
  const cells = showItems(place, factory, goods, big);
  for (const cell of cells) cell.set_finish_fun((id) => tellAbout(owner, id));
  return cells;
}
