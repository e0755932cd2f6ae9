import type { Node, Prefab } from '#engine';
import type { BattleResultReply } from '../../../core/records';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';
import { popIn } from '../../../ui/effects/pop-in';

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
      const cell = factory.createItem(goods, false);
      this.items.add(cell);
      popIn(cell, 0.1 * at, 0.8);
    }
  }
}
