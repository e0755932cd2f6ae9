import {
  Arrange,
  animate,
  type Label,
  type Node,
  type Prefab,
  type RichText,
  stopMotions,
  to,
} from '#engine';
import type { GoodsText } from '../../core/tables/rows';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { showGoods } from '../../ui/information/show-goods';

declare module '../../core/panels' {
  interface Panels {
    hydBxAwardBox: hydBxAwardBox;
  }
}

/** For the goods, from left to right. */
const ROOM = 450;

/** Tells what a chest holds, and what opens it. */
export class hydBxAwardBox extends LayerCommon {
  contentNode!: Node;
  /** Holds the goods. */
  itemList!: Node;
  itemFac!: Prefab;
  titleLabel!: Label;
  desText!: RichText;

  private isClosing = false;

  initData(title: string, text: string, goods: readonly GoodsText[]): void {
    const { contentNode } = this;
    this.titleLabel.text = title;
    this.desText.text = text;
    showGoods(this, this.itemList, this.itemFac, goods, true);
    this.itemList.need(Arrange).arrange();
    // Many goods get smaller, so that all of them fit.
    this.itemList.scale = Math.min(1, ROOM / this.itemList.width);
    this.node.active = true;
    this.isClosing = false;
    // It may still be on its way out.
    stopMotions(contentNode);
    contentNode.scale = 0;
    animate(contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 1 }));
  }

  onClickClose(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    animate(this.contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 0 }), () => {
      this.node.active = false;
    });
  }
}
