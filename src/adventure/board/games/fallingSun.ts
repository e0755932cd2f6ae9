import { Component } from '#engine';

/** Units a second, gained in each second by a sun of weight 1. */
const GRAVITY = 500;

/** A sun that falls and spins until it is caught. */
export class fallingSun extends Component {
  /** A light one falls slowly. */
  weight = 1;
  /** Degrees a second. */
  spin = 0;
  caught: () => void = () => {};

  private speed = 0;

  override onLoad(): void {
    // It has moved on by the time that the finger leaves.
    this.node.on('touchStart', () => this.caught());
  }

  override update(seconds: number): void {
    const { node } = this;
    this.speed += GRAVITY * this.weight * seconds;
    node.y -= this.speed * seconds;
    node.angle += this.spin * seconds;
  }
}
