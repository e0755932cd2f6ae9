import { Drawing } from '../render/drawing';
import type { Lens, Point, Rect } from '../tree/geometry';

const DEGREES = Math.PI / 180;

/** Where the board is seen above the horizon: nothing lies there. */
const NOWHERE = 1e9;

/**
 * Shows what lies below its node like a board on a table, seen by a tilted camera: what lies higher up is further away.
 * The node's rectangle is the window onto it. Places below the node stay flat; `toScreen` and `fromScreen` of the nodes
 * there tell where they are seen.
 */
export class Tilt extends Drawing implements Lens {
  /** How far the camera leans back, in degrees; 0 looks straight down. */
  angle = 35;
  /** How far it is from the point that it looks at. There everything has its own size. */
  distance = 1200;

  /** The point that the camera looks at, in the middle of the window. */
  private _x = 0;
  private _y = 0;

  get x(): number {
    return this._x;
  }

  get y(): number {
    return this._y;
  }

  override onEnable(): void {
    this.node.lens = this;
  }

  override onDisable(): void {
    this.node.lens = null;
  }

  lookAt(x: number, y: number): void {
    if (x === this._x && y === this._y) return;
    this._x = x;
    this._y = y;
    this.redraw();
  }

  project({ x, y }: Point): Point {
    const size = this.sizeAt(y);
    return { x: (x - this._x) * size, y: (y - this._y) * size * Math.cos(this.angle * DEGREES) };
  }

  unproject({ x, y }: Point): Point {
    const { angle, distance } = this;
    const steep = distance * Math.cos(angle * DEGREES) - y * Math.sin(angle * DEGREES);
    const way = steep > 0 ? (y * distance) / steep : NOWHERE;
    return { x: this._x + x / this.sizeAt(this._y + way), y: this._y + way };
  }

  /** How large things look at a height of the board. */
  sizeAt(y: number): number {
    return this.distance / (this.distance + (y - this._y) * Math.sin(this.angle * DEGREES));
  }

  /** The smallest rectangle of the board that holds all that is seen of it. */
  get view(): Rect {
    const { x, y, width, height } = this.node.rect;
    const near = this.unproject({ x, y });
    const far = this.unproject({ x, y: y + height });
    const left = Math.min(near.x, far.x);
    const right = Math.max(
      this.unproject({ x: x + width, y }).x,
      this.unproject({ x: x + width, y: y + height }).x,
    );
    return { x: left, y: near.y, width: right - left, height: far.y - near.y };
  }
}
