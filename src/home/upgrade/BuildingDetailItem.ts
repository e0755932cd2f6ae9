import { Component, copy, Label, type Node } from '#engine';
import type { LevelEntry } from './BuildingDetailBox';

/** A level in the table of a building's levels. */
export class BuildingDetailItem extends Component {
  /** What the cells are copies of. */
  labelItem!: Node;
  content!: Node;
  /** Marks the level that the building has. */
  curFlags!: Node;

  initData({ isCur, width, ItemData }: LevelEntry): void {
    this.curFlags.active = isCur;
    this.content.destroyChildren();
    for (const text of ItemData) {
      const cell = copy(this.labelItem);
      cell.active = true;
      cell.width = width;
      cell.at('label', Label).text = text;
      this.content.add(cell);
    }
  }
}
