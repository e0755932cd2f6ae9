/**
 * Does one thing at a time: what the player asks for meanwhile, as with a second tap on a slow line, is dropped. However
 * it ends, the next one can begin.
 */
export class OneAtATime {
  private isBusy = false;

  async run(action: () => Promise<unknown>): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    try {
      await action();
    } finally {
      this.isBusy = false;
    }
  }
}
