import { clock } from '#engine';

/** Seconds from the end of a tap in which that of a second one belongs to it. */
export const DOUBLE_TAP = 0.38;

/** Seconds until a player can mean what has just come in place of something else. */
const GLANCE = 0.2;

/** For how many seconds after an answer a tap cannot mean what that has brought; the player had tapped for it at `tap`. */
export function restAfter(tap: number, rest = DOUBLE_TAP): number {
  return Math.max(GLANCE, tap + rest - clock.time);
}

/**
 * Does one thing at a time: what the player asks for meanwhile, as with a second tap on a slow line, is dropped. However
 * it ends, the next one can begin. Where the same button means something else by then, that takes some seconds from the
 * tap on: a double tap would take back what it has just done.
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
    const tap = clock.time;
    try {
      await action();
      if (this.rest > 0) await clock.wait(restAfter(tap, this.rest));
    } finally {
      this.isRunning = false;
    }
  }
}
