import { ItemRow } from '../ui/lists/ItemRow';
import type { ShopGoods } from './records';
import { ShopPage } from './ShopPage';
import { shopItems } from './shopItems';

/** A shelf with four offers. */
export class shopRecordViewCell extends ItemRow<ShopGoods, shopItems> {
  override readonly itemCount = 4;
  protected override readonly itemType = shopItems;

  protected override initItem(item: shopItems, goods: ShopGoods): void {
    item.shopType = this.sceneNode.need(ShopPage).shopId;
    item.initData(goods);
  }

  protected override onTap(item: shopItems): void {
    item.get_Info_func();
  }
}
