import type { Node, Prefab } from '#engine';
import { readList } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showGoods } from '../../../ui/information/show-goods';

/** What a kind of date brings. */
export class dateAwardWnd extends LayerCommon {
  girdContent!: Node;
  totemItem!: Prefab;

  /** Takes the JSON of a list of {`id`, `count`}. */
  open_wnd(reward: string): void {
    this.node.active = true;
    const goods = readList<{ id: number; count: number }>(reward);
    const entries = goods.map(({ id, count }) => ({ Id: id, Count: count }));
    showGoods(this, this.girdContent, this.totemItem, entries);
  }
}
