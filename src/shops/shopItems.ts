import { Component, type Label, type Node, type Prefab, type RichText, type Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { toast } from '../core/toast';
import { phrase } from '../texts/phrases';
import { CharacterFactoryItem } from '../ui/cells/CharacterFactoryItem';
import type { ItemHolder } from '../ui/cells/ItemHolder';
import type { newInfoRmation } from './newInfoRmation';
import { Currency, Shop, type ShopGoods } from './records';

/** Without this `ResetType` an offer tells how often it can be bought. */
const UNLIMITED = 1;
const DAILY = 2;

/** An offer on its shelf. */
export class shopItems extends Component {
  itemName!: Label;
  /** The price and its currency. */
  labelIcon!: Label;
  spIcon!: Sprite;
  /** A bargain or a bonus, in two lines. */
  spSpecial!: Sprite;
  labelSpecial!: Label;
  labelSpecial2!: Label;
  Item!: Prefab;
  /** Where the item stands. */
  place!: Node;
  yinzhang!: Node;
  XgSp!: Node;
  xgRicht!: RichText;
  zeng!: Node;
  zengNum!: Label;
  /** The scene's buy dialog. */
  information!: newInfoRmation;

  /** The shop that it stands in. */
  shopType = -1;
  private _data!: ShopGoods;
  private item: ItemHolder<ShopGoods> | null = null;
  private IsOK = true;

  /** The offer itself stays as the server has told it. */
  initData(offer: ShopGoods): void {
    const isPaid = this.shopType === Shop.coupons;
    const { GoodsId, BuyLimit, BuyCount, Price } = offer;
    this._data = isPaid ? { ...offer, Currency: Currency.realMoney, Id: GoodsId, Count: -1 } : { ...offer };
    this.IsOK = isPaid || BuyLimit - BuyCount !== 0;
    this.showItem();
    this.showBadge(offer);
    this.showLimit(offer);
    const price = CommonData.getValueStr(Price);
    this.labelIcon.text = isPaid ? CommonData.replaceStr(phrase(['{0}元', '{0}元', '¥{0}']), price) : price;
    this.spIcon.node.active = !isPaid;
    KovData._set_loader_photo(this.spIcon, CommonData.getShopingMoneyPath(offer.Currency));
    this.yinzhang.active = !this.IsOK;
    // Monsters never turn grey.
    this.place.opacity = this.IsOK ? 255 : 150;
    this.item?.set_Item_hui(this.IsOK ? 0 : 1);
    for (const sprite of [this.spSpecial, this.spIcon]) sprite.grey = !this.IsOK;
  }

  get_Info_func(): void {
    if (this.IsOK) this.information.initData(this._data);
    else toast(this, phrase(['已售罄', '已售罄', 'Sold out']));
  }

  private showItem(): void {
    const { _data: goods } = this;
    const row = CommonData.getItemCfg(goods.Id);
    this.itemName.text = row ? CommonData.set_lg_func(row.NameId) : '';
    if (this.item) this.item.updateItem(goods);
    else {
      this.item = this.Item.template.need(CharacterFactoryItem).createItem(goods);
      this.place.add(this.item);
    }
    // The first two shops show their goods without frames.
    if (this.shopType <= Shop.mall) this.item.set_bgSp_active();
  }

  private showBadge({ Rate, MoneyOther, Count }: ShopGoods): void {
    const isPaid = this.shopType === Shop.coupons;
    const [first, second] = isPaid ? bonusWords(MoneyOther) : bargainWords(Rate);
    this.spSpecial.node.active = isPaid ? MoneyOther > 0 : Rate > 0 && Rate < 100;
    this.labelSpecial.text = first;
    this.labelSpecial2.text = second;
    this.zeng.active = isPaid && MoneyOther > 0;
    this.zengNum.text = Math.ceil((Count * MoneyOther) / 100);
  }

  private showLimit({ ResetType, BuyCount, BuyLimit }: ShopGoods): void {
    this.XgSp.active = ResetType !== UNLIMITED;
    this.xgRicht.text = CommonData.replaceStr(
      '<color=#092e43>{0}</c><color=#003ff3>{1}</color>',
      phrase(
        ResetType === DAILY ? ['今日限购', '今日限購', 'Today'] : ['本周限购:', '本週限購:', 'This week'],
      ),
      ` ${BuyCount}/${BuyLimit}`,
    );
  }
}

function bargainWords(rate: number): [string, string] {
  const amount = CommonData.replaceStr(phrase(['{0}', '{0}', '{1}%']), rate / 10, 100 - rate);
  return [amount, phrase(['折', '折', 'off'])];
}

function bonusWords(bonus: number): [string, string] {
  if (bonus === 100) return [phrase(['双', '雙', 'twice']), phrase(['倍', '倍', 'as many'])];
  return [phrase(['送', '送', 'plus']), `${bonus}%`];
}
