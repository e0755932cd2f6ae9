import type { Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { onNewDay } from '../../../core/common/new-day';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { NO_CODE } from '../../../core/net/codes';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { payIn } from '../../../ui/boxes/pay-in';
import { FIRST, flowerItem } from './flowerItem';
import type { FlowerGoods, FlowerShopReply } from './records';

declare module '../../../core/panels' {
  interface Panels {
    flowerStore: flowerStore;
  }
}

/** Sends flowers to the friend whom the player visits. */
export class flowerStore extends BoxLayer {
  /** A row for each kind of flowers. */
  flowerLayout!: Node;
  /** The player's diamonds. */
  money!: Label;

  private friend = 0;
  private goods: FlowerShopReply | null = null;
  private readonly gifts = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    const known = () => this.goods;
    onNewDay(this, () => lookAgain(this, { ActionId: 2049 }, known, (goods) => this.initFlower(goods)));
  }

  initData(): void {
    this.friend = CommonData._defendUserId;
    this.show();
    Scut.sendFrom(this, { ActionId: 2049 }, (goods) => {
      this.initFlower(goods);
      this.updataMoney(CommonData.getPlayerInfo()?.Money ?? 0);
    });
  }

  initFlower(reply: FlowerShopReply): void {
    this.goods = reply;
    for (const goods of reply.Items) {
      this.flowerLayout.children[goods.GoodsId - FIRST]?.need(flowerItem).initData(goods);
    }
  }

  updataMoney(diamonds: number): void {
    this.money.text = diamonds;
  }

  give({ GoodsId }: FlowerGoods): void {
    this.gifts.run(async () => {
      const request = { Id: GoodsId, UserId: this.friend };
      const { ErrorCode, Data } = await payIn(this, Scut.ask({ ActionId: 2070, ...request }));
      // It may have other prices by now.
      if (ErrorCode !== 0 && ErrorCode !== NO_CODE && this.isOpen) this.initData();
      if (ErrorCode !== 0) return;
      if (Data.Player) CommonData.setPlayerInfo(Data.Player);
      if (!this.exists) return;
      toast(this, phrase('prefab.ts8'));
      this.initFlower(Data);
      if (Data.Player) this.updataMoney(Data.Player.Money);
    });
  }

  closeBtn(): void {
    this.leave();
  }

  override onClose(): void {
    this.leave();
  }
}
