import { Component, copy, type Node, type ScrollView } from '#engine';
import { tables } from '../../core/tables/tables';
import { type CardEntry, GiftState } from '../records';
import type { welfareLayer } from '../welfareLayer';
import { yuekaItem } from './yuekaItem';

/** Cards that bring goods every day, for a month or for good. */
export class yuekaLayer extends Component {
  sceneLayer!: welfareLayer;
  /** What the cards are copies of. */
  yuekaItem!: Node;
  scrollView!: ScrollView;

  initData(cards: readonly CardEntry[]): void {
    const content = this.scrollView.content!;
    content.destroyChildren();
    for (const [place, card] of cards.entries()) {
      const cfg = tables.caiyuanguangjinData[card.Id];
      if (!cfg) continue;
      const node = copy(this.yuekaItem);
      node.active = true;
      content.add(node);
      node.need(yuekaItem).initData({ ...card, cfg }, place);
    }
    this.sceneLayer.updataSelectLayerRed(cards.some(({ State }) => State === GiftState.claimable));
  }
}
