import { Component, type Node } from '#engine';

const CLOSE = 0.1;

/** A mark that glides to what is chosen, and stays with it. */
export class sanItemSelTips extends Component {
  /** The longest way in one frame. */
  moveSpeed = 50;

  private target: Node | null = null;
  private isGliding = false;

  setTarget(target: Node): void {
    this.target = target;
    this.isGliding = true;
  }

  /** Is there at once. */
  setTargetI(target: Node): void {
    this.target = target;
    this.isGliding = false;
  }

  override update(): void {
    const { node, target } = this;
    if (!target || !node.parent) return;
    const { x, y } = target.toWorld();
    const place = node.parent.fromWorld(x, y);
    const next = this.isGliding
      ? { x: this.approach(node.x, place.x), y: this.approach(node.y, place.y) }
      : place;
    this.isGliding = next.x !== place.x || next.y !== place.y;
    node.moveTo(next.x, next.y);
    node.opacity = target.opacity;
  }

  private approach(from: number, to: number): number {
    const way = Math.abs(to - from);
    if (way <= CLOSE) return to;
    let step = this.moveSpeed;
    while (step > way) step /= 2;
    return from + Math.sign(to - from) * step;
  }
}
