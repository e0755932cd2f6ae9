import type { Label, ProgressBar, Slider } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { ask } from '../../ui/boxes/ask';
import { LayerCommon } from '../../ui/boxes/LayerCommon';

declare module '../../core/panels' {
  interface Panels {
    exchangeMoneyNode: exchangeMoneyNode;
  }
}

/** Changes tickets into diamonds, as many as the player likes. */
export class exchangeMoneyNode extends LayerCommon {
  /** Tickets to give, diamonds to get, and the rate. */
  tool1Num!: Label;
  tool2Num!: Label;
  exchangeNum!: Label;
  slider!: Slider;
  /** What lies under the slider, filled as far as its handle. */
  background!: ProgressBar;

  /** Tickets for a diamond. */
  private _Price = 1;
  /** Diamonds chosen, and how many there can be. */
  private _count = 0;
  private _maxNum = 0;

  initData(): void {
    this._Price = Number(CommonData.getConstantData('TicketExchangeDiamonds'));
    this._maxNum = Math.floor((CommonData.getPlayerInfo()?.Ticket ?? 0) / this._Price);
    this.exchangeNum.text = `1:${this._Price}`;
    this.choose(0);
  }

  onSlider(): void {
    this.choose(Math.round(this.slider.progress * this._maxNum));
  }

  onAdd(): void {
    this.choose(this._count + 1);
  }

  onMinus(): void {
    this.choose(this._count - 1);
  }

  onExcjangeBack(): void {
    if (this._count > 0) {
      ask(this, phrase(['是否确认兑换!', '是否確認兌換!', 'Change the tickets?']), () => this.onBuyMoney());
      return;
    }
    const advice = phrase([
      '点券不足,请前往商店购买!',
      '點券不足,請前往商店購買!',
      'You need more tickets. Buy some in the shop?',
    ]);
    ask(this, advice, () => this.onGoToShop());
  }

  private onBuyMoney(): void {
    Scut.send({ ActionId: 2256, Count: this._count });
    this.onClose();
  }

  private onGoToShop(): void {
    CommonData.update_ShopData(0, 1);
    CommonData.onNewShowNextScene('NewShopScene', true);
  }

  private choose(count: number): void {
    this._count = Math.max(0, Math.min(this._maxNum, count));
    this.tool1Num.text = this._count * this._Price;
    this.tool2Num.text = this._count;
    const share = this._maxNum > 0 ? this._count / this._maxNum : 1;
    this.slider.progress = share;
    this.background.progress = share;
  }
}
