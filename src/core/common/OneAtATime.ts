import { clock, DOUBLE_TAP, isSecondTap, REACTION } from '#engine';

export { DOUBLE_TAP };

/**
 * Does one thing at a time: what the player asks for meanwhile, as with a second tap on a slow line, is dropped. However
 * it ends, the next one can begin. What pays again the next time, or means something else, is a `OneAtATime(DOUBLE_TAP)`:
 * it also drops the second tap of a double tap after a quick answer, and one that comes just after a late answer.
 */
export class OneAtATime {
  private isRunning = false;

  constructor(private readonly doubleTap = 0) {}

  get isBusy(): boolean {
    return this.isRunning;
  }

  async run(action: () => Promise<unknown>): Promise<void> {
    const isOnce = this.doubleTap > 0;
    if (this.isRunning || (isOnce && isSecondTap())) return;
    this.isRunning = true;
    const tap = clock.time;
    try {
      await action();
      if (isOnce && clock.time - tap > this.doubleTap) await clock.wait(REACTION);
    } finally {
      this.isRunning = false;
    }
  }
}
