import { Arrange, type Label, type Node, type Prefab } from '#engine';
import { readGoods } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showGoods } from '../../../ui/information/show-goods';
import { tellChestState } from './btBoxNode';
import type { LegionChestRow } from './records';

/** Tells what a chest of the legion holds. */
export class activeBoxLayer extends LayerCommon {
  itemList!: Node;
  tipLabel!: Label;
  /** Makes the cells of the goods. */
  getgood!: Prefab;

  initData(row: LegionChestRow, state: number): void {
    showGoods(this, this.itemList, this.getgood, readGoods(row.jl));
    this.itemList.need(Arrange).arrange();
    this.tipLabel.text = tellChestState(row, state);
  }
}
