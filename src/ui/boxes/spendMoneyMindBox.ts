import { type Clips, Component, clock, type RichText, store, type Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

declare module '../../core/panels' {
  interface Panels {
    spendMoneyMindBox: spendMoneyMindBox;
  }
}

/** What prices are in, by the numbers of the shops. */
const diamonds = 2;
const coupons = 10;

/**
 * Asks before something is paid for. The player can switch the question off for the rest of the day, for each currency
 * by itself; then the answer is yes, at once. So say what yes does before you `open` it.
 */
export class spendMoneyMindBox extends Component {
  desRichText!: RichText;
  contentNode!: Clips;
  noMindToggle!: Toggle;

  CurrencyType = diamonds;
  private _cbFun: (() => void) | null = null;
  private _ccbFun: (() => void) | null = null;

  /** With its screen the question goes too. */
  override onDisable(): void {
    this.node.active = false;
  }

  open(amount: number, currency = diamonds): void {
    this.ask(
      [
        '确定要消耗 <color=#FF6C6C>{0}</color> 钻石？',
        '確定要消耗 <color=#FF6C6C>{0}</color> 鑽石？',
        'Spend <color=#FF6C6C>{0}</color> diamonds?',
      ],
      amount,
      currency,
    );
  }

  open_2(amount: number, currency = coupons): void {
    this.ask(
      [
        '确定要消耗 <color=#FF6C6C>{0}</color> 点券？',
        '確定要消耗 <color=#FF6C6C>{0}</color> 點券？',
        'Spend <color=#FF6C6C>{0}</color> coupons?',
      ],
      amount,
      currency,
    );
  }

  /** Asks in other words. */
  setDesText(text: string): void {
    this.desRichText.text = text;
  }

  setCallBack(onOk: () => void): void {
    this._cbFun = onOk;
  }

  setCancelCallBack(onCancel: () => void): void {
    this._ccbFun = onCancel;
  }

  onClickOk(): void {
    this.node.active = false;
    this._cbFun?.();
    if (this.noMindToggle.on) store.set(storeKey(this.CurrencyType), getNowTime());
  }

  onClickClose(): void {
    this.node.active = false;
    this._ccbFun?.();
  }

  private ask(question: Parameters<typeof phrase>[0], amount: number, currency: number): void {
    if (store.get(storeKey(currency)) === getNowTime()) {
      this.node.active = false;
      this._cbFun?.();
      return;
    }
    this.CurrencyType = currency;
    this.noMindToggle.on = false;
    this.node.active = true;
    this.contentNode.play('showBoxAnimation');
    this.setDesText(CommonData.replaceStr(phrase(question), amount));
  }
}

function storeKey(currency: number): string {
  return `spendMoneyMindTime_${currency}`;
}

/** The day on the device. Each has eight digits, so that no two of them read the same. */
function getNowTime(): string {
  const date = clock.date(clock.now());
  return String(date.getFullYear() * 10_000 + (date.getMonth() + 1) * 100 + date.getDate());
}
