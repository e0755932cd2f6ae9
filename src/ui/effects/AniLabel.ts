import { Label } from '#engine';
import { aniBase } from './aniBase';

/** Counts on the label of its node from one whole number to another. */
export class AniLabel extends aniBase {
  playSpeed = 0.5;

  private from = 0;
  private to = 0;

  play(from: number, to: number): void {
    this.from = Math.trunc(from);
    this.to = Math.trunc(to);
    this.playBase(this.playSpeed);
  }

  override process(share: number): void {
    this.show(this.from + Math.trunc(share * (this.to - this.from)));
  }

  override Done(): void {
    this.show(this.to);
  }

  private show(value: number): void {
    this.node.need(Label).text = value;
  }
}
