import { Arrange, type Label, type Node, type Prefab } from '#engine';
import { readGoods } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showItems } from '../../../ui/cells/show-item';
import { tellAbout } from '../../../ui/information/tell-about';
import { tellChestState } from './btBoxNode';
import type { LegionChestRow } from './records';

/** Tells what a chest of the legion holds. */
export class activeBoxLayer extends LayerCommon {
  itemList!: Node;
  tipLabel!: Label;
  /** Makes the cells of the goods. */
  getgood!: Prefab;

  initData(row: LegionChestRow, state: number): void {
    const cells = showItems(this.itemList, this.getgood, readGoods(row.jl));
    for (const cell of cells) cell.set_finish_fun((id) => tellAbout(this, id));
    this.itemList.need(Arrange).arrange();
    this.tipLabel.text = tellChestState(row, state);
  }
}
