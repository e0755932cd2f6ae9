import type { Button, EditBox, Label, Node, Prefab, RichText, Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { Latest } from '../core/common/Latest';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import { phrase } from '../texts/phrases';
import { AmountLayer } from '../ui/boxes/AmountLayer';
import { spendMoneyMindBox } from '../ui/boxes/spendMoneyMindBox';
import { CharacterFactoryItem } from '../ui/cells/CharacterFactoryItem';
import { itemTypeOf } from './item-type';
import { Currency, type ShopGoods } from './records';

/** The kinds of items up to this one are counted elsewhere on the screen. */
const COUNTED = 2;

/** Asks how many of an offer the player wants. What costs real money it hands to the store at once. */
export class newInfoRmation extends AmountLayer {
  labelName!: Label;
  miaosu!: Label;
  price!: Label;
  priceImg!: Sprite;
  /** Holds the item's cell. */
  goodsBox!: Node;
  Item!: Prefab;
  /** What the player has of it, the most that he can buy, and how many he wants. */
  Text1!: RichText;
  Text2!: RichText;
  Text3!: EditBox;
  sliderNode!: Node;
  btn!: Button;
  spendMoneyMindBox!: Prefab;

  /** The scene buys, in the shop that it shows. */
  onBuy: (goods: ShopGoods, count: number) => void = () => {};
  onPay: (goods: ShopGoods) => void = () => {};

  private _data!: ShopGoods;
  private readonly offers = new Latest();
  private MindBox: spendMoneyMindBox | null = null;

  override onLoad(): void {
    super.onLoad();
    this.Text3.end.push(() => this.onSetCount());
  }

  initData(goods: ShopGoods): void {
    this._data = goods;
    if (goods.Currency === Currency.realMoney) {
      this.onPay(goods);
      return;
    }
    this.node.active = true;
    const row = CommonData.getItemCfg(goods.Id);
    this.labelName.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.miaosu.text = row ? CommonData.set_lg_func(row.DesId) : '';
    KovData._set_loader_photo(this.priceImg, CommonData.getShopingMoneyPath(goods.Currency));
    this.goodsBox.destroyChildren();
    this.goodsBox.add(this.Item.template.need(CharacterFactoryItem).createItem({ ...goods }));
    const { BuyLimit, BuyCount, Price } = goods;
    const affordable = Math.max(1, Math.floor(CommonData.getMaxMoneyPath(goods.Currency) / Price));
    this.most = BuyLimit === -1 ? affordable : BuyLimit - BuyCount;
    this.btn.interactable = true;
    this.sliderNode.active = false;
    this.Text1.node.parent!.active = false;
    this.choose(1);
    this.askForCount(goods);
  }

  /** Closes when that offer is bought, unless the player looks at another one by now. */
  closeFor(goods: ShopGoods): void {
    if (this._data === goods) this.onClose();
  }

  /** The shop tells anew what it sells. An offer that is gone, or another one by now, the player has to look at again. */
  checkAgainst(offers: readonly ShopGoods[]): void {
    if (!this.node.active) return;
    const { GoodsId, Price, BuyCount } = this._data;
    const isSame = offers.some(
      (one) => one.GoodsId === GoodsId && one.Price === Price && one.BuyCount === BuyCount,
    );
    if (!isSame) this.onClose();
  }

  onSetCount(): void {
    this.choose(Math.floor(Number(this.Text3.text)) || 1);
  }

  onClickBuy(): void {
    const { _data: goods, count } = this;
    if (goods.Currency !== Currency.diamonds) {
      this.onBuy(goods, count);
      return;
    }
    this.MindBox ??= this.makeMindBox();
    this.MindBox.setCallBack(() => this.onBuy(goods, count));
    this.MindBox.open(goods.Price * count);
  }

  /** The reply belongs to the offer that it was asked for. Without one the player can buy all the same. */
  private async askForCount({ Id }: ShopGoods): Promise<void> {
    const isLatest = this.offers.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2234, ToolId: Id });
    if (!this.exists || !isLatest()) return;
    this.sliderNode.active = true;
    this.Text1.node.parent!.active = ErrorCode === 0 && (itemTypeOf(Id) ?? 0) > COUNTED;
    if (ErrorCode !== 0) return;
    const { Num, MonsterBagLeft } = Data;
    this.Text1.text = CommonData.replaceStr(
      '<color=#e2e6ef>{0}</c><color=#81ff3d>{1}</color>',
      phrase(['当前持有: ', '當前持有: ', 'You have: ']),
      Num,
    );
    if (MonsterBagLeft !== -1) this.most = Math.min(this.most, MonsterBagLeft);
    this.btn.interactable = this.most >= 1;
    this.choose(this.count);
  }

  protected showCount(): void {
    this.Text2.text = CommonData.replaceStr('<color=#464958>/{0}</color>', this.most);
    this.Text3.text = this.count;
    this.price.text = CommonData.getValueStr(this.count * this._data.Price);
  }

  private makeMindBox(): spendMoneyMindBox {
    const node = this.spendMoneyMindBox.create();
    this.node.add(node);
    return node.need(spendMoneyMindBox);
  }
}
