import { Component, Node } from '#engine';
import { optDrawCallItem } from './optDrawCallItem';

/**
 * Draws many like items faster: all their grounds, then all their pictures, then all their words, instead of item
 * by item. For that the parts named by each `optDrawCallItem` leave their items for good, and no longer follow them.
 */
export class OptimizeDrawCall extends Component {
  override start(): void {
    this.do();
  }

  /** Moves the parts of items that have come since the last time. */
  do(): void {
    for (const item of [...this.node.children]) {
      for (const parts of item.getAll(optDrawCallItem)) this.move(parts);
    }
  }

  private move({ optNodeList, optContainerName, optContainerZIndex }: optDrawCallItem): void {
    if (optContainerName === '') return;
    const container =
      this.node.find(optContainerName) ?? this.addContainer(optContainerName, optContainerZIndex);
    for (const part of optNodeList) {
      if (part.parent === container) continue;
      part.active = this.isSeen(part);
      const { x, y } = part.toWorld();
      container.add(part);
      const place = container.fromWorld(x, y);
      part.moveTo(place.x, place.y);
    }
  }

  private addContainer(name: string, order: number): Node {
    const container = new Node(name);
    container.order = order;
    this.node.add(container);
    return container;
  }

  /** Whether a part shows as far as its item is concerned. */
  private isSeen(part: Node): boolean {
    for (let node: Node | null = part; node && node !== this.node; node = node.parent) {
      if (!node.active) return false;
    }
    return true;
  }
}
