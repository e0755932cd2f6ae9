import { Arrange, type Node, type Prefab } from '#engine';
import type { BattleResultReply } from '../../../core/records';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';
import { popIn } from '../../../ui/effects/pop-in';

/** How wide the row of cells can get. */
const WIDTH = 580;

/** Shows what a team has brought home. */
export class winbgJS extends LayerCommon {
  /** The cells, and what makes them. */
  items!: Node;
  itemFac!: Prefab;

  init(isShown: boolean, { getGoods = [] }: BattleResultReply): void {
    this.node.active = isShown;
    this.items.destroyChildren();
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    for (const [at, goods] of getGoods.entries()) {
      const cell = factory.createItem(goods);
      this.items.add(cell);
      popIn(cell, 0.1 * at);
    }
    this.items.need(Arrange).arrange();
    this.items.scale = Math.min(1, WIDTH / this.items.width);
  }
}
