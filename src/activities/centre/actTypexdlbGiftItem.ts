import type { Label, Node, Prefab, Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';
import { Currency } from '../../shops/records';
import { phrase } from '../../texts/phrases';
import { showGoods } from '../../ui/information/show-goods';
import { tellAbout } from '../../ui/information/tell-about';
import { Activity, type LimitedPack } from '../records';
import { actTypeBase } from './actTypeBase';
import { buyPack, canBuy, NOT_FOR_SALE } from './buy-pack';
import { claimEntry } from './claim';

/** The next one waits until the server has answered, whichever card was tapped. */
const purchases = new OneAtATime();

/** A pack on sale for a short time. */
export class actTypexdlbGiftItem extends actTypeBase {
  nameLabel!: Label;
  timeLabel!: Label;
  priceLabel!: Label;
  priceIcon!: Sprite;
  fullPriceNode!: Node;
  fullPriceLabel!: Label;
  discountNode!: Node;
  discountLabel!: Label;
  hotNode!: Node;
  maskNode!: Node;
  goodsNode!: Node;
  itemFac!: Prefab;

  /** Happens when the pack's time is over. */
  onOver = (): void => {};

  private pack!: LimitedPack;

  initData(pack: LimitedPack, isHot: boolean, offset: number): void {
    this.pack = { ...pack };
    const { Id, Rate, Price, PriceType, IsBuy, Reward, LeftTimeStamp } = pack;
    this.nameLabel.text = CommonData.set_lg_func(tables.actxdlbData[Id]?.nameid ?? 0);
    this.priceLabel.text = priceText(Price, PriceType);
    this.priceIcon.node.active = PriceType !== Currency.realMoney;
    this.priceIcon.image = CommonData.getShopingMoneyPath(PriceType);
    this.fullPriceLabel.text = priceText(Price / (Rate / 100), PriceType);
    this.discountLabel.text = CommonData.replaceStr(
      phrase(['{0}折', '{0}折', '{1}% off']),
      Rate / 10,
      100 - Rate,
    );
    this.hotNode.active = isHot;
    this.fullPriceNode.active = Rate < 100;
    this.discountNode.active = Rate < 100;
    this.maskNode.active = IsBuy === NOT_FOR_SALE;
    showGoods(this, this.goodsNode, this.itemFac, Reward, true);
    this.setRemainTime(LeftTimeStamp, offset, this.timeLabel);
  }

  protected override onTimeUp(): void {
    this.pack.IsBuy = NOT_FOR_SALE;
    this.maskNode.active = true;
    this.onOver();
  }

  onClickBuyBtn(): void {
    AudioMng.running.playButton();
    const { Price, PriceType, GoodsId, IsBuy } = this.pack;
    if (!canBuy(this, IsBuy)) return;
    if (PriceType === Currency.realMoney) buyPack(GoodsId, Activity.limitedPacks);
    else if (PriceType === Currency.diamonds) this.askToSpend('open', Price);
    else if (PriceType === Currency.coupons) this.askToSpend('open_2', Price);
  }

  get_Info_func(item: number): void {
    tellAbout(this, item);
  }

  private askToSpend(question: 'open' | 'open_2', price: number): void {
    const { Id } = this.pack;
    const claim = () => purchases.run(() => claimEntry(Id, Activity.limitedPacks));
    KovData.panelLoadFunc(this, 'prefabs/spendMoneyMindBox', 'setCallBack', claim);
    KovData.panelLoadFunc(this, 'prefabs/spendMoneyMindBox', question, price);
  }
}

function priceText(price: number, currency: number): string {
  if (currency !== Currency.realMoney) return String(price);
  return CommonData.replaceStr(phrase(['{0}元', '{0}元', '¥{0}']), price);
}
