import { clock } from '#engine';

/** Seconds in which a second tap belongs to the first one. */
export const DOUBLE_TAP = 0.4;

/**
 * Does one thing at a time: what the player asks for meanwhile, as with a second tap on a slow line, is dropped. However
 * it ends, the next one can begin, after a rest of some seconds where the same button means something else by then: a
 * double tap would take back what it has just done.
 */
export class OneAtATime {
  private isRunning = false;

  constructor(private readonly rest = 0) {}

  get isBusy(): boolean {
    return this.isRunning;
  }

  async run(action: () => Promise<unknown>): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    try {
      await action();
      if (this.rest > 0) await clock.wait(this.rest);
    } finally {
      this.isRunning = false;
    }
  }
}
