import { Component, type Label, type Node, type Prefab, type Toggle } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { showItem } from '../../../ui/cells/show-item';
import type { CopyTresureRow } from './copyTresureBox';

/** An item of the treasure box. */
export class copyTresureItem extends Component {
  /** Holds the item's cell. */
  itemIconNode!: Node;
  itemNameLabel!: Label;
  itemDesLabel!: Label;
  itemCountLabel!: Label;
  itemPriceLabel!: Label;
  /** To be bought, and there. */
  itemStateToggle: Toggle[] = [];
  itemFac!: Prefab;

  use: () => void = () => {};

  initData({ Id, LeftCount, Price }: CopyTresureRow): void {
    const { NameId = 0, DesId = 0, value1 = 0 } = tables.PropsItemsData[Id] ?? {};
    showItem(this.itemIconNode, this.itemFac, { Id, Count: -1 });
    this.itemNameLabel.text = CommonData.set_lg_func(NameId);
    this.itemDesLabel.text = CommonData.replaceStr(CommonData.set_lg_func(DesId), value1);
    this.itemCountLabel.text = LeftCount;
    this.itemPriceLabel.text = Price;
    this.itemStateToggle[LeftCount > 0 ? 1 : 0]!.on = true;
  }

  onClickUse(): void {
    this.use();
  }
}
