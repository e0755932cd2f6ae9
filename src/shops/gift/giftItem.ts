import { Component, type Node, type Prefab, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { GoodsEntry } from '../../core/records';
import { showItem } from '../../ui/cells/show-item';

/** The item's cell stands so far within the frame, and so far below its middle. */
const [MARGIN, DROP] = [10, 8];

/** One of the goods in a gift, with its name and how many there are. */
export class giftItem extends Component {
  frame!: Node;
  Item!: Prefab;
  text!: RichText;

  initData({ Id, Count }: GoodsEntry): void {
    // The text tells the number, so the cell does not.
    const cell = showItem(this.frame, this.Item, { Id, Count: -1 }, true);
    cell.scale = (this.frame.width - MARGIN) / cell.width;
    cell.y = -DROP;
    const name = CommonData.set_lg_func(CommonData.getItemCfg(Id)?.NameId ?? 0);
    this.text.text = CommonData.replaceStr('{0}  X  <color=green>{1}</color>', name, Count);
  }
}
