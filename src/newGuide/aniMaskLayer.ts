import { aniBase } from '../ui/effects/aniBase';

/** Lets its node grow or shrink evenly from one size to another. */
export class aniMaskLayer extends aniBase {
  /** In seconds. */
  playSpeed = 0.5;
  private from = 0;
  private to = 0;

  play(from: number, to: number): void {
    this.from = from;
    this.to = to;
    this.node.resize(from, from);
    this.playBase(this.playSpeed);
  }

  override process(share: number): void {
    const size = this.from + (this.to - this.from) * Math.min(1, share);
    this.node.resize(size, size);
  }

  override Done(): void {
    this.node.resize(this.to, this.to);
  }
}
