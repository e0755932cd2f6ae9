import type { ToggleGroup } from '#engine';
import { ItemType } from '../core/tables/rows';
import { itemTypeOf } from './item-type';
import type { ShopGoods, ShopListReply } from './records';
import { ShopPage } from './ShopPage';

/** The shop that the filter belongs to. */
const MALL = 1;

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
  private fullList: { y: number; height: number } | null = null;

  override show_Shop(reply: ShopListReply, id: number): void {
    if (id !== this.shopId) this._zsscType = 0;
    this.goods = reply.Items;
    this.pageLayer2.node.active = id === MALL;
    this.pageLayer2.chosen = this._zsscType;
    this.lowerList(id === MALL ? this.pageLayer2.node.height : 0);
    super.show_Shop(reply, id);
  }

  onClickZsscCallBack(): void {
    this._zsscType = this.pageLayer2.chosen;
    this.showGoods(this.goods, true);
  }

  override getAllList(list: readonly ShopGoods[]): readonly ShopGoods[] {
    if (this.shopId !== MALL) return list;
    return list.filter(({ Id }) => filters[this._zsscType]?.(itemTypeOf(Id)));
  }

  /** The list begins so much lower, and ends where it always does. */
  private lowerList(way: number): void {
    const { node, content } = this.scrollView;
    this.fullList ??= { y: node.y, height: node.height };
    node.y = this.fullList.y - way / 2;
    for (const part of [node, content!.parent!]) part.height = this.fullList.height - way;
  }
}
