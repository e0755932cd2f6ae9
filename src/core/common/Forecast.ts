import type { Component } from '#engine';
import type { ReplyRecord } from '../records';
import { Latest } from './Latest';

/**
 * For a page that shows at once what the player asks for. Where the server refuses something, the page asks how things
 * stand: when nothing is on its way any more that would change it, as the answer would not tell of that.
 */
export class Forecast<State> {
  private underWay = 0;
  private isWrong = false;
  private readonly looks = new Latest();

  constructor(
    private readonly page: Component,
    private readonly ask: () => Promise<ReplyRecord<State>>,
    private readonly show: (state: State) => void,
  ) {}

  /** Whether the page shows something that the server may not know yet. */
  get isAhead(): boolean {
    return this.underWay > 0;
  }

  /** To be told of each order that the page has carried out already. */
  async send(order: Promise<ReplyRecord>): Promise<void> {
    this.looks.forget();
    this.underWay += 1;
    const { ErrorCode } = await order;
    this.underWay -= 1;
    if (this.isWrong || ErrorCode !== 0) await this.check();
  }

  /** The page may show something else than is so. */
  async check(): Promise<void> {
    this.isWrong = true;
    if (this.isAhead || !this.page.exists) return;
    const isLatest = this.looks.begin();
    const { ErrorCode, Data } = await this.ask();
    if (ErrorCode !== 0 || !this.page.exists || !isLatest()) return;
    this.isWrong = false;
    this.show(Data);
  }
}
