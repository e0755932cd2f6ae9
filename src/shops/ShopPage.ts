import { Label, type Node, type Sprite, type TextKey, type ToggleGroup } from '#engine';
import { phrase } from '../texts/phrases';
import { ListLayer } from '../ui/lists/ListLayer';
import type { ShopGoods, ShopListReply } from './records';

/** A shop as the scene knows it: see `update_ShopData`. */
export interface ShopPlace {
  type: number;
  page: number;
  /** The server's number of it. */
  id: number;
}

/** The shops of each type. */
const tabs: Partial<Record<number, TextKey[]>> = {
  0: [['点券商店', '點券商店', 'Coupon Store'], 'AutoTrans.3dcdaa0'],
  1: ['AutoTrans.3dd40b0', 'AutoTrans.3dcb0e0', 'associationScene.sd', 'AutoTrans.3dcb590'],
  2: ['Copy.smsd'],
};

/** Tabs for the shops of one type, and the goods of the one that the player has chosen. */
export class ShopPage extends ListLayer<ShopGoods> {
  /** The tabs. */
  pageLayer!: ToggleGroup;
  awning!: Sprite;
  /** Says that there is nothing to buy. */
  nothing!: Node;

  /** The shop whose goods show, -1 for none. */
  shopId = -1;

  /** It is a part of the scene, and keeps no touches to itself. */
  override onLoad(): void {}

  /** Without a shop none of the tabs is on, so that a tap on any of them asks for its goods. */
  showTabs(type: number, page: number): void {
    const texts = tabs[type] ?? [];
    this.pageLayer.chosen = page - 1;
    for (const [index, { node }] of this.pageLayer.toggles.entries()) {
      const text = texts[index];
      node.active = text !== undefined;
      if (text) node.at('label').need(Label).text = phrase(text);
    }
  }

  /** Shows what a shop sells, from the start unless it shows already. */
  show_Shop(reply: ShopListReply, id: number): void {
    const isOther = this.shopId !== id;
    this.shopId = id;
    this.awning.image = `shop/awning_${id}`;
    this.showGoods(reply.Items, isOther);
  }

  protected showGoods(goods: readonly ShopGoods[], toTop: boolean): void {
    this.currentArray = this.getAllList(goods);
    this.initList();
    if (toTop) this.rows.scrollToStart(0);
    this.nothing.active = this.currentArray.length === 0;
  }
}
