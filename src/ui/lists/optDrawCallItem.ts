import { Component, type Node } from '#engine';

/**
 * Parts of an item that are drawn together with the like parts of its siblings; see `OptimizeDrawCall`. An item has
 * one of these for each kind of part.
 */
export class optDrawCallItem extends Component {
  optNodeList: Node[] = [];
  /** Where they are drawn: a child of the item's parent, made when the first part comes. */
  optContainerName = '';
  /** The place of that child among its siblings; see `order` of nodes. */
  optContainerZIndex = 0;

  /** The parts have left the item, and still end with it. */
  override onDestroy(): void {
    for (const part of this.optNodeList) part.destroy();
  }
}
