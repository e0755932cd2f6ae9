import { nextDay } from '../CommonData/time';
import type { ReplyRecord } from '../records';
import type { Owner } from './dymaicLoader';
import { OneAtATime } from './OneAtATime';

/**
 * Sells something that each purchase makes dearer, until the day is over: one at a time, and for what the question has
 * said. `learnPrice` asks the server how things stand, and says whether it has heard that.
 */
export class Sale {
  private readonly purchases = new OneAtATime();
  private isPriceKnown = true;
  private askAgain = (): void => {};

  /** `end` is that of the day whose prices are known. */
  constructor(
    private readonly learnPrice: () => Promise<boolean>,
    private end = nextDay(),
  ) {}

  /** Asks the player whether to buy as soon as the price is known, but not while he is paying for the last one. */
  async offer(owner: Owner, question: () => void): Promise<void> {
    if (this.purchases.isBusy) return;
    if (!this.isPriceKnown || this.isDayOver) await this.purchases.run(() => this.learn());
    if (!this.isPriceKnown || !owner.exists) return;
    this.end = nextDay();
    this.askAgain = () => this.offer(owner, question);
    question();
  }

  /** Who was asked yesterday is asked again: there may be free tries by now, and the price is another one. */
  async buy(pay: () => Promise<ReplyRecord>): Promise<void> {
    if (this.isDayOver) return this.askAgain();
    await this.purchases.run(async () => {
      const { ErrorCode } = await pay();
      // Where no answer has come, it may have been carried out all the same.
      if (ErrorCode !== 0) await this.learn();
    });
  }

  private get isDayOver(): boolean {
    return nextDay() > this.end;
  }

  private async learn(): Promise<void> {
    this.isPriceKnown = await this.learnPrice();
  }
}
