import { contains, Node, scenes } from '#engine';

/** The part of the screen that a tutorial lets the player touch. It has no look. */
export class GuideMaskNode extends Node {
  constructor() {
    super('GuideMaskNode');
  }

  /** A mere point lets nothing through, not even at its very place. */
  lets(x: number, y: number): boolean {
    return this.width > 1 && this.height > 1 && contains(this.worldBox, x, y);
  }

  /** Takes the place of a node; its size stays. */
  setMaskNodePosition(node: Node): void {
    this.anchorX = node.anchorX;
    this.anchorY = node.anchorY;
    const seen = node.toScreen();
    const place = this.parent?.fromWorld(seen.x, seen.y) ?? seen;
    this.moveTo(place.x, place.y);
  }

  /** Nothing can be touched, except where players log in. */
  setUnTouchedMask(): void {
    if (scenes.running.name !== 'LogRegister') this.cover(1, 1);
  }

  /** Everything can be touched. */
  setTouchedMask(): void {
    const { width, height } = scenes.running.at('Canvas');
    this.cover(width, height);
  }

  private cover(width: number, height: number): void {
    this.setMaskNodePosition(scenes.running.at('Canvas'));
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.resize(width, height);
  }
}
