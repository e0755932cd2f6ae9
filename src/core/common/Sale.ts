import { get_server_CurTime, nextDay, TOLERANCE } from '../CommonData/time';
import type { ReplyRecord } from '../records';
import type { Owner } from './dymaicLoader';
import { OneAtATime } from './OneAtATime';

/**
 * Sells something that each purchase makes dearer, until the day is over: one at a time, and for what the question has
 * said. `price` tells what the page knows of that, such as the number of purchases. `learnPrice` asks the server how
 * things stand, and says whether it has heard that.
 */
export class Sale {
  private readonly purchases = new OneAtATime();
  private isPriceKnown = true;
  /** When the page has heard the price, by the server's clock, as early as that may have been. */
  private heardAt = get_server_CurTime() - TOLERANCE;
  private offered: unknown;
  private askAgain = (): void => {};

  constructor(
    private readonly price: () => unknown,
    private readonly learnPrice: () => Promise<boolean>,
    /** When the server has told the price, where it says so. */
    private readonly toldAt = () => this.heardAt,
  ) {}

  /** Asks the player whether to buy as soon as the price is known, but not while he is paying for the last one. */
  async offer(owner: Owner, question: () => void): Promise<void> {
    if (this.purchases.isBusy) return;
    if (!this.isPriceSure) await this.purchases.run(() => this.learn());
    if (!this.isPriceKnown || !owner.exists) return;
    this.askAgain = () => this.offer(owner, question);
    this.offered = this.price();
    question();
  }

  /** Where the price is another one by now, the player is asked again: after midnight there may also be free tries. */
  async buy(pay: () => Promise<ReplyRecord>): Promise<void> {
    let isAgreed = true;
    await this.purchases.run(async () => {
      if (!this.isPriceSure) await this.learn();
      isAgreed = this.isPriceKnown && this.price() === this.offered;
      if (!isAgreed) return;
      const { ErrorCode } = await pay();
      // Where no answer has come, it may have been carried out all the same. Others do not tell the next price.
      if (ErrorCode !== 0 || this.price() === this.offered) await this.learn();
    });
    if (!isAgreed) await this.askAgain();
  }

  /** Around midnight nobody knows for certain on which side of it the server is. */
  private get isPriceSure(): boolean {
    return this.isPriceKnown && nextDay(this.toldAt()) === nextDay(get_server_CurTime() + TOLERANCE);
  }

  private async learn(): Promise<void> {
    const askedAt = get_server_CurTime() - TOLERANCE;
    this.isPriceKnown = await this.learnPrice();
    if (this.isPriceKnown) this.heardAt = askedAt;
  }
}
