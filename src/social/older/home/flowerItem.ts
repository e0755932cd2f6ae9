import { type Button, Component, type Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askInLayout } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import type { flowerStore } from './flowerStore';
import type { FlowerGoods } from './records';

/** The number of the first flowers in the shop, which the first row shows. */
export const FIRST = 4001;

const PRICED = 10;

/** A kind of flowers in the shop. */
export class flowerItem extends Component {
  flowerSp!: Sprite;
  flowerSpriteFrame: string[] = [];
  flowerName!: Label;
  /** Shows that they are free, and what they cost. */
  money1!: Node;
  money2!: Node;
  priceLabel!: Label;
  songLabel!: Label;
  sendButton!: Button;
  store!: flowerStore;

  private goods: FlowerGoods | null = null;

  initData(goods: FlowerGoods): void {
    const { GoodsId, Price, BuyCount } = goods;
    const isSoldOut = BuyCount === tables.ShopData[GoodsId]?.buycount;
    this.goods = goods;
    this.flowerSp.image = this.flowerSpriteFrame[GoodsId - FIRST] ?? '';
    this.flowerName.text = this.name;
    this.money1.active = Price === 0;
    this.money2.active = Price > 0;
    this.priceLabel.text = Price;
    this.sendButton.interactable = !isSoldOut;
    const gone = GoodsId === FIRST ? 'prefab.ysong' : 'prefab.sqin';
    this.songLabel.text = phrase(isSoldOut ? gone : 'prefab.zsong');
  }

  clicksongFlowersBtn(): void {
    const { goods } = this;
    if (!goods) return;
    AudioMng.running.playButton();
    const give = () => this.store.give(goods);
    if (goods.Price === 0) {
      give();
      return;
    }
    askInLayout(this, PRICED, [goods.Price, this.name], give);
  }

  private get name(): string {
    return CommonData.set_lg_func(tables.ShopData[this.goods?.GoodsId ?? 0]?.NameId ?? 0);
  }
}
