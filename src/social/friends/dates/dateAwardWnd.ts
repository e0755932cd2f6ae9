import type { Node, Prefab } from '#engine';
import { readList } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showItems } from '../../../ui/cells/show-item';
import { tellAbout } from '../../../ui/information/tell-about';

/** What a kind of date brings. */
export class dateAwardWnd extends LayerCommon {
  girdContent!: Node;
  totemItem!: Prefab;

  /** Takes the JSON of a list of {`id`, `count`}. */
  open_wnd(reward: string): void {
    this.node.active = true;
    const goods = readList<{ id: number; count: number }>(reward);
    const entries = goods.map(({ id, count }) => ({ Id: id, Count: count }));
    for (const cell of showItems(this.girdContent, this.totemItem, entries))
      cell.set_finish_fun((id) => tellAbout(this, id));
  }
}
