/*
 * Shows an item on a card that is created at the first call and filled anew at later ones.
 * `initContent` turns the node on before it fills the card, and the card's `onCloseBox` turns it
 * off again. A touch beside the card does not hide the node directly but starts the card's hiding
 * animation.
 */
import { Component, contains, type Prefab, type Touch } from '#engine';
import { CommonData } from '../../core/CommonData';
import { newMonsterInfoBox } from './newMonsterInfoBox';

declare module '../../core/panels' {
  interface Panels {
    goodsInformationBox: goodsInformationBox;
  }
}

/** Tells about an item, on a card like that of a monster. */
export class goodsInformationBox extends Component {
  newMonsterInfoBox!: Prefab;

  private card: newMonsterInfoBox | null = null;

  initContent(itemId: number): void {
    this.node.active = true;
    this.card ??= this.createCard();
    this.card.playShowAni();
    const row = CommonData.getItemCfg(itemId);
    if (!row) return;
    const { NameId, DesId } = row;
    this.card.setHeadPart(CommonData.set_lg_func(NameId), CommonData.set_lg_func(DesId), itemId);
    // Some kinds of rows have no field `getWayId`; these pass 0.
    this.card.setGetWay('getWayId' in row ? row.getWayId : 0);
    this.card.setRemain(false);
  }

  /** A touch that ends beside the card closes the box. */
  touchendListening(touch: Touch): void {
    touch.stop();
    const { card } = this;
    // The touch listener is on the card's whole node, so touches on the visible content arrive
    // here too and must be left out.
    if (card && !contains(card.contentNode.node.worldBox, touch.x, touch.y)) card.playHideAni();
  }

  private createCard(): newMonsterInfoBox {
    const node = this.newMonsterInfoBox.create();
    this.node.add(node);
    node.on('touchEnd', this.touchendListening, this);
    const card = node.need(newMonsterInfoBox);
    card.onCloseBox = () => {
      this.node.active = false;
    };
    return card;
  }
}
