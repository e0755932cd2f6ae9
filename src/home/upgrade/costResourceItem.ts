import { Component, type Node, type RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { judged } from './wording';

/** What the player has of something, and how much of it is needed. Where that is not enough, a button leads to the shop. */
export class costResourceItem extends Component {
  icon!: Sprite;
  label!: RichText;
  yesNode!: Node;
  noNode!: Node;
  addNode!: Node;

  initData(resource: number, name: string, owned: number, needed: number): void {
    const isEnough = owned >= needed;
    const { getValueStr } = CommonData;
    this.icon.image = `goods/ui_${resource}`;
    this.label.text = `${name} ${judged(getValueStr(owned), isEnough)}/${getValueStr(needed)}`;
    this.yesNode.active = isEnough;
    this.noNode.active = !isEnough;
    this.addNode.active = !isEnough;
  }

  onClickAdd(): void {
    CommonData.goToShop('coupons');
  }
}
