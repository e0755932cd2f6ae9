import { Component, clock } from '#engine';

/** Counts seconds down. It goes on while the phone shows something else, but tells nothing while it is hidden. */
export abstract class Countdown extends Component {
  /** In milliseconds of the device's clock. */
  private end = 0;

  /** Runs after each second; at the end with 0. */
  protected abstract pass(left: number): void;

  get left(): number {
    return Math.max(0, Math.round((this.end - clock.now()) / 1000));
  }

  begin(seconds: number): void {
    this.end = clock.now() + seconds * 1000;
    this.stopTimer(this.tick);
    this.every(1, this.tick);
  }

  /** What shows stays as it is. */
  stop(): void {
    this.stopTimer(this.tick);
  }

  private tick(): void {
    const { left } = this;
    if (left === 0) this.stop();
    this.pass(left);
  }
}
