import type { Label } from '#engine';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { AmountLayer } from '../../ui/boxes/AmountLayer';
import { payIn } from '../../ui/boxes/pay-in';
import { refreshBars } from '../../ui/UIControls/bars';

declare module '../../core/records' {
  interface GameReplies {
    2256: PlayerRecord;
  }
}

declare module '../../core/panels' {
  interface Panels {
    exchangeMoneyNode: exchangeMoneyNode;
  }
}

/** Changes tickets into diamonds, as many as the player likes. */
export class exchangeMoneyNode extends AmountLayer {
  /** Tickets to give, diamonds to get, and the rate. */
  tool1Num!: Label;
  tool2Num!: Label;
  exchangeNum!: Label;

  protected override least = 0;
  /** Tickets for a diamond. */
  private _Price = 1;

  initData(): void {
    this._Price = Number(CommonData.getConstantData('TicketExchangeDiamonds'));
    this.most = Math.floor((CommonData.getPlayerInfo()?.Ticket ?? 0) / this._Price);
    this.exchangeNum.text = `1:${this._Price}`;
    this.choose(0);
  }

  override onSlider(): void {
    this.choose(Math.round(this.slider.progress * this.most));
  }

  onExcjangeBack(): void {
    if (this.count > 0) {
      ask(this, phrase(['是否确认兑换!', '是否確認兌換!', 'Exchange the coupons?']), () => this.onBuyMoney());
      return;
    }
    const advice = phrase([
      '点券不足,请前往商店购买!',
      '點券不足,請前往商店購買!',
      'Not enough coupons. Buy some in the shop?',
    ]);
    ask(this, advice, () => this.onGoToShop());
  }

  private onBuyMoney(): void {
    payIn(this, Scut.send({ ActionId: 2256, Count: this.count }, refreshBars));
    this.onClose();
  }

  private onGoToShop(): void {
    CommonData.goToShop('coupons');
  }

  protected showCount(): void {
    this.tool1Num.text = this.count * this._Price;
    this.tool2Num.text = this.count;
  }
}
