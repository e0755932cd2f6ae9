import type { Node, Prefab } from '#engine';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import { tellAbout } from '../../ui/information/tell-about';
import type { ChestGoods } from './records';

/** Shows what the star chest of a chapter holds. */
export class StarRewardLayer extends LayerCommon {
  /** Tell that stars are missing, and that the chest was taken already. */
  tip1!: Node;
  tip2!: Node;
  itemList!: Node;
  itemPrefab!: Prefab;

  initData(goods: readonly ChestGoods[], isTaken: boolean): void {
    this.node.active = true;
    this.tip1.active = !isTaken;
    this.tip2.active = isTaken;
    this.itemList.destroyChildren();
    const factory = this.itemPrefab.template.need(CharacterFactoryItem);
    for (const { id, Count } of goods) {
      const cell = factory.createItem({ Id: id, Count });
      cell.set_finish_fun((item) => this.get_Info_func(item));
      this.itemList.add(cell);
    }
  }

  get_Info_func(itemId: number): void {
    tellAbout(this, itemId);
  }
}
