import { ProgressBar } from '#engine';
import { aniBase } from './aniBase';

/** Fills the progress bar of its node, also through several levels. */
export class AniProgress extends aniBase {
  /** Seconds for each time that the bar fills up, and for the last way. */
  chargeSpeed = 0.2;
  playSpeed = 0.5;

  /** What happens in every frame, each time the bar is full, and at the end. They stay from play to play. */
  onProcess: ((value: number) => void) | null = null;
  onChargeEnd: (() => void) | null = null;
  onAniEnd: (() => void) | null = null;

  /** How often the bar is to fill up, and how many of its ways have begun. */
  chargeTime = 0;
  _chargeTime = 0;
  startValue = 0;
  endValue = 0;
  /** The way that runs now. */
  _start = 0;
  _end = 0;

  /** `wraps` is the number of levels gained: the bar fills up so often before it goes to its end. */
  play(start: number, end: number, wraps = 0): void {
    this.chargeTime = wraps;
    this._chargeTime = 0;
    this.startValue = start;
    this.endValue = end;
    if (wraps === 0) this.go(start, end, this.playSpeed);
    else this.go(start, 1, this.chargeSpeed);
  }

  override process(share: number): void {
    const value = this._start + share * (this._end - this._start);
    this.show(value);
    this.onProcess?.(value);
  }

  override Done(): void {
    if (this._chargeTime > this.chargeTime) {
      this.show(this.endValue);
      this.onAniEnd?.();
      return;
    }
    // What is told now may begin anew.
    if (this._chargeTime < this.chargeTime) this.go(0, 1, this.chargeSpeed);
    else this.go(0, this.endValue, this.playSpeed);
    this.onChargeEnd?.();
  }

  private go(start: number, end: number, seconds: number): void {
    this._chargeTime += 1;
    this._start = start;
    this._end = end;
    this.playBase(seconds);
  }

  private show(value: number): void {
    this.node.need(ProgressBar).progress = value;
  }
}
