/*
 * Shows one row of totem sets as tiles and passes a tap on a tile to whoever owns the list. Tiles
 * are copied when first needed and then reused.
 */
import { Component, copy, type Node } from '#engine';
import type { TotemSetGroup } from './totem-sets';
import { tutengdiwen } from './tutengdiwen';

/** A row of the encyclopedia's sets of totems. */
export class mapTotemTableViewCell extends Component {
  /** What the tiles are copies of. */
  totemNode!: Node;

  private readonly tiles: tutengdiwen[] = [];
  private func = (_group: TotemSetGroup): void => {};

  set_func(react: (group: TotemSetGroup) => void): void {
    this.func = react;
  }

  updataItem(_index: number, row: readonly TotemSetGroup[]): void {
    while (this.tiles.length < row.length) this.addTile();
    // After a row of three, a row of one hides two tiles.
    for (const [index, tile] of this.tiles.entries()) {
      const group = row[index];
      tile.node.active = group !== undefined;
      if (group) tile.initData(group);
    }
  }

  private addTile(): void {
    const node = copy(this.totemNode);
    const tile = node.need(tutengdiwen);
    // Looks up `func` at the tap, so a later `set_func` also reaches existing tiles.
    tile.set_finish_fun((group) => this.func(group));
    this.tiles.push(tile);
    this.node.add(node);
  }
}
