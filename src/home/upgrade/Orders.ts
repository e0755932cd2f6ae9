import type { Prefab } from '#engine';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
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
  private readonly sending = new OneAtATime(DOUBLE_TAP);
  private havePrices = false;
  private priceLists = 0;
  private question: spendMoneyMindBox | null = null;

  constructor(private readonly popup: PayingPopup) {}

  /** Whether a tap on a button does something. */
  get areOpen(): boolean {
    return this.havePrices && !this.sending.isBusy;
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
    if (this.havePrices) await this.sending.run(() => this.carryOut(order, whenDone));
  }

  private async carryOut(order: Order, whenDone: () => void): Promise<void> {
    this.havePrices = false;
    const { priceLists } = this;
    const { ErrorCode } = await payIn(this.popup, Scut.send(order));
    if (ErrorCode === 0) {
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
