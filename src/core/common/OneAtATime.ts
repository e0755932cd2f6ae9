/**
 * Does one thing at a time: what the player asks for meanwhile, as with a second tap on a slow line, is dropped. However
 * it ends, the next one can begin.
 */
export class OneAtATime {
  private isRunning = false;

  get isBusy(): boolean {
    return this.isRunning;
  }

  async run(action: () => Promise<unknown>): Promise<void> {
    if (this.isRunning) return;
    this.isRunning = true;
    try {
      await action();
    } finally {
      this.isRunning = false;
    }
  }
}
