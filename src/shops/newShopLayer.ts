import type { Label, Node, Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import { phrase } from '../texts/phrases';
import { Shop, type ShopListReply } from './records';
import { ShopPage } from './ShopPage';

/** The shops that take what the game itself brings in, and the stranger on the adventure board. */
export class newShopLayer extends ShopPage {
  /** When new goods come by themselves. */
  updateTitle!: Label;
  /** New goods at once, for a price, and for nothing. They lie apart, so that no tap too many pays. */
  sfBtn!: Node;
  sfLabel!: Label;
  sfSprite!: Sprite;
  mfBtn!: Node;
  mfLabel!: Label;

  override show_Shop(reply: ShopListReply, id: number): void {
    super.show_Shop(reply, id);
    const { CostType, Cost, FreeCount, NextFlashTimeStamp } = reply;
    const isFree = FreeCount > 0;
    const hasRefresh = CostType !== 0 && !this.isMystery;
    this.sfBtn.active = hasRefresh && !isFree;
    this.mfBtn.active = hasRefresh && isFree;
    this.sfLabel.text = Cost;
    KovData._set_loader_photo(this.sfSprite, CommonData.getShopingMoneyPath(CostType));
    this.mfLabel.text = phrase('AutoTrans.3e36ae8') + FreeCount;
    this.updateTitle.node.active = NextFlashTimeStamp !== 0 && !this.isMystery;
    this.updateTitle.text = phrase('AutoTrans.3dcb410') + CommonData.formatToH(NextFlashTimeStamp);
  }

  /** The stranger has what he has. */
  private get isMystery(): boolean {
    return this.shopId === Shop.mystery;
  }
}
