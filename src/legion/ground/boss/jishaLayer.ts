import { Arrange, type Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { readGoods } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showGoods } from '../../../ui/information/show-goods';

/** What the boss's end brings: 1 everybody who has hurt him, 2 whoever has struck the last blow. */
const kinds = {
  1: { reward: 'Jishajiangli', title: 'AutoTrans.3dd2cb0' },
  2: { reward: 'Zhongjiejiangli', title: 'AutoTrans.3dcd3c8' },
} as const;

export class jishaLayer extends LayerCommon {
  /** Makes the cells of the goods. */
  getgood!: Prefab;
  itemsLayer!: Node;
  titleLabel!: Label;

  initData(kind: 1 | 2): void {
    const goods = this.getCfgData(kind);
    showGoods(this, this.itemsLayer, this.getgood, goods, true);
    this.itemsLayer.need(Arrange).arrange();
    this.titleLabel.text = phrase(kinds[kind].title);
  }

  getCfgData(kind: 1 | 2) {
    return readGoods(CommonData.getConstantData(kinds[kind].reward));
  }
}
