import { Component, contains, type Label, type Node, type Touch } from '#engine';

/** An older panel about an item, for layouts that still carry it. A touch on it closes it. */
export class propsDeatilBox extends Component {
  bg!: Node;
  /** Holds the item's cell. */
  header!: Node;
  propsName!: Label;
  contentLabel1!: Label;
  contentLabel2!: Label;

  override onLoad(): void {
    this.node.on('touchStart', this.touchstartListiening, this);
  }

  initContent(): void {}

  touchstartListiening({ x, y }: Touch): void {
    const point = this.node.fromWorld(x, y);
    if (contains(this.bg.box, point.x, point.y)) this.closetButton();
  }

  closetButton(): void {
    this.node.active = false;
    this.header.destroyChildren();
  }
}
