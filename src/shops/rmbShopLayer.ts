import type { ToggleGroup } from '#engine';
import { ItemType } from '../core/tables/rows';
import { lowerList } from '../ui/lists/lower-list';
import { itemTypeOf } from './item-type';
import { Shop, type ShopGoods, type ShopListReply } from './records';
import { ShopPage } from './ShopPage';

const speedUps: readonly number[] = [ItemType.buildTool, ItemType.researchTool, ItemType.bigBuildTool];

/** What the filter shows. What no table knows only shows among all. */
const filters: ((type: number | undefined) => boolean)[] = [
  () => true,
  (type) => type === ItemType.goods,
  (type) => type !== undefined && speedUps.includes(type),
  (type) => type !== undefined && type !== ItemType.goods && !speedUps.includes(type),
];

/** Coupons for real money, and the mall where they and diamonds are spent. */
export class rmbShopLayer extends ShopPage {
  /** The filter of the mall. The list makes room for it. */
  pageLayer2!: ToggleGroup;

  private _zsscType = 0;
  private goods: readonly ShopGoods[] = [];

  override show_Shop(reply: ShopListReply, id: number): void {
    if (id !== this.shopId) this._zsscType = 0;
    this.goods = reply.Items;
    const { node } = this.pageLayer2;
    const hasFilter = id === Shop.mall;
    if (hasFilter !== node.active) lowerList(this.scrollView, hasFilter ? node.height : -node.height);
    node.active = hasFilter;
    this.pageLayer2.chosen = this._zsscType;
    super.show_Shop(reply, id);
  }

  onClickZsscCallBack(): void {
    this._zsscType = this.pageLayer2.chosen;
    this.showGoods(this.goods, true);
  }

  override getAllList(list: readonly ShopGoods[]): readonly ShopGoods[] {
    if (this.shopId !== Shop.mall) return list;
    return list.filter(({ Id }) => filters[this._zsscType]?.(itemTypeOf(Id)));
  }
}
