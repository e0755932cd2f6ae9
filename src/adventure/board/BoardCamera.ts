import { Component, type Node, type Tilt, type Touch } from '#engine';

/** Looks at the figure, or at where the player drags the board. */
export class BoardCamera extends Component {
  tilt!: Tilt;

  override onLoad(): void {
    this.node.on('touchMove', this.drag, this);
  }

  follow(node: Node): void {
    const { x, y } = node.toWorld();
    const place = this.tilt.node.fromWorld(x, y);
    this.tilt.lookAt(place.x, place.y);
  }

  private drag({ dx, dy }: Touch): void {
    const { tilt } = this;
    tilt.lookAt(tilt.x - dx, tilt.y - dy);
  }
}
