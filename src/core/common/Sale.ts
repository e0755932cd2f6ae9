import type { ReplyRecord } from '../records';
import type { Owner } from './dymaicLoader';
import { OneAtATime } from './OneAtATime';

/**
 * Sells something that each purchase makes dearer: one at a time, and for what the question has said. `learnPrice`
 * asks the server how things stand, and says whether it has heard that.
 */
export class Sale {
  private readonly purchases = new OneAtATime();
  private isPriceKnown = true;

  constructor(private readonly learnPrice: () => Promise<boolean>) {}

  /** Asks the player whether to buy as soon as the price is known, but not while he is paying for the last one. */
  async offer(owner: Owner, question: () => void): Promise<void> {
    if (this.purchases.isBusy) return;
    if (!this.isPriceKnown) await this.purchases.run(() => this.learn());
    if (this.isPriceKnown && owner.exists) question();
  }

  buy(pay: () => Promise<ReplyRecord>): Promise<void> {
    return this.purchases.run(async () => {
      const { ErrorCode } = await pay();
      // Where no answer has come, it may have been carried out all the same.
      if (ErrorCode !== 0) await this.learn();
    });
  }

  private async learn(): Promise<void> {
    this.isPriceKnown = await this.learnPrice();
  }
}
