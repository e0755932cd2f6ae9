import { Component, type Label, type Node, type Prefab } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { GoodsEntry } from '../../core/records';
import { readList } from '../../core/tables/tables';
import { showGoods } from '../../ui/information/show-goods';
import { tellAbout } from '../../ui/information/tell-about';
import { Activity, type CurActItem } from '../records';
import { buyPack, canBuy, NOT_FOR_SALE } from './buy-pack';
import type { SmallPackRow } from './records';

/** A pack for a little money. */
export class actTypexeczGiftItem extends Component {
  nameLabel!: Label;
  countLabel!: Label;
  priceLabel!: Label;
  goodsNode!: Node;
  /** Lies over a pack that cannot be bought, and takes its taps. */
  maskButton!: Node;
  itemFac!: Prefab;

  private pack!: CurActItem;

  initData({ local, net }: { local: SmallPackRow; net: CurActItem }): void {
    this.pack = { ...net };
    this.nameLabel.text = CommonData.set_lg_func(local.nameid);
    this.countLabel.text = `${net.State}/${local.limit}`;
    this.priceLabel.text = local.price;
    this.maskButton.active = net.IsBuy !== 0;
    showGoods(this, this.goodsNode, this.itemFac, readList<GoodsEntry>(local.reward));
  }

  /** It cannot be bought any more. */
  close(): void {
    this.pack.IsBuy = NOT_FOR_SALE;
    this.maskButton.active = true;
  }

  onClickItem(): void {
    AudioMng.running.playButton();
    if (canBuy(this, this.pack.IsBuy)) buyPack(this.pack.GoodsId, Activity.smallPacks);
  }

  get_Info_func(item: number): void {
    tellAbout(this, item);
  }
}
