import { clock, type Prefab } from '#engine';
import { restAfter } from '../../core/common/OneAtATime';
import { NO_CODE } from '../../core/net/codes';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, RequestRecord } from '../../core/records';
import type { LayerCommon } from '../../ui/boxes/LayerCommon';
import { payIn } from '../../ui/boxes/pay-in';
import { spendMoneyMindBox } from '../../ui/boxes/spendMoneyMindBox';

/** A popup in which the player pays for something. */
interface PayingPopup extends LayerCommon {
  spendMoneyMindBox: Prefab;
  /** What was ordered may have come about by itself: time to ask how things stand. */
  onRefused(): void;
}

type Order = RequestRecord<keyof GameReplies & number>;

/**
 * Sends what the buttons of a popup ask for: one request at a time, and only while the prices that it shows hold, which
 * after a success they no longer do.
 */
export class Orders {
  private isSending = false;
  private havePrices = false;
  private priceLists = 0;
  /** Until when a tap still means the last order, not the next one: it may be the second one of a double tap. */
  private restsUntil = 0;
  private question: spendMoneyMindBox | null = null;

  constructor(private readonly popup: PayingPopup) {}

  /** Whether a tap on a button does something. */
  get areOpen(): boolean {
    return this.havePrices && !this.isSending && clock.time > this.restsUntil;
  }

  /** The popup shows prices of this moment. */
  open(): void {
    this.close();
    this.havePrices = true;
  }

  /** The popup shows something else, whose prices are still to come. The player is no longer asked about the last ones. */
  close(): void {
    this.priceLists += 1;
    this.havePrices = false;
    if (this.question) this.question.node.active = false;
  }

  async send(order: Order, whenDone = (): void => {}): Promise<void> {
    if (!this.areOpen) return;
    this.isSending = true;
    this.havePrices = false;
    const { priceLists } = this;
    const tap = clock.time;
    const { ErrorCode } = await payIn(this.popup, Scut.send(order));
    this.isSending = false;
    if (ErrorCode === 0) {
      this.restsUntil = clock.time + restAfter(tap);
      whenDone();
    } else if (this.popup.exists) {
      // Unless they have changed since, or nobody knows what was bought.
      if (priceLists === this.priceLists && ErrorCode !== NO_CODE) this.havePrices = true;
      this.popup.onRefused();
    }
  }

  /** The same for so many diamonds, if the player agrees. */
  buy(price: number, order: Order, whenDone?: () => void): void {
    if (!this.areOpen) return;
    if (price === 0) {
      this.send(order, whenDone);
      return;
    }
    this.question ??= this.createQuestion();
    this.question.setCallBack(() => this.send(order, whenDone));
    this.question.open(price);
  }

  private createQuestion(): spendMoneyMindBox {
    const { node, spendMoneyMindBox: prefab } = this.popup;
    const box = prefab.create();
    node.add(box);
    return box.need(spendMoneyMindBox);
  }
}
