import { Component } from '#engine';

/** Units a second. */
const PACE = 70;

/** A land that passes by while a team walks. Its picture repeats itself after `length`. */
export class bgMove extends Component {
  length = 0;

  private isMoving = false;

  setMoving(isMoving: boolean): void {
    this.isMoving = isMoving;
  }

  override update(seconds: number): void {
    if (this.isMoving) this.node.x = (this.node.x - PACE * seconds) % this.length;
  }
}
