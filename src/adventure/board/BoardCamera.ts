import { Component, type Node, type Rect, type Tilt, type Touch } from '#engine';

/** Looks at the figure, or at where the player drags the board. */
export class BoardCamera extends Component {
  tilt!: Tilt;
  /** Where the player can look. */
  room: Rect = { x: 0, y: 0, width: 0, height: 0 };

  override onLoad(): void {
    this.node.on('touchMove', this.drag, this);
  }

  follow(node: Node): void {
    const { x, y } = node.toWorld();
    const place = this.tilt.node.fromWorld(x, y);
    this.tilt.lookAt(place.x, place.y);
  }

  private drag({ dx, dy }: Touch): void {
    const { tilt, room } = this;
    const within = (value: number, from: number, length: number): number =>
      Math.min(from + length, Math.max(from, value));
    tilt.lookAt(within(tilt.x - dx, room.x, room.width), within(tilt.y - dy, room.y, room.height));
  }
}
