import type { Node, ScrollView } from '#engine';

/** Scrolls a list, in a quarter of a second, until a cell somewhere in it is at the top. */
export function scrollToCell(list: ScrollView, cell: Node): void {
  let top = cell.anchorY * cell.height;
  for (let node: Node | null = cell; node && node !== list.content; node = node.parent) top += node.y;
  list.scrollTo({ y: -top }, 0.25);
}
