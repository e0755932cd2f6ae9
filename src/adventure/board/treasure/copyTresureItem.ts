import { Component, type Label, type Node, type Prefab, type Toggle } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { showItem } from '../../../ui/cells/show-item';
import type { CopyTresureRow } from './copyTresureBox';

/** What one item does that lasts. */
const FIRST_LEVEL = 1;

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
    const row = tables.PropsItemsData[Id];
    showItem(this.itemIconNode, this.itemFac, { Id, Count: -1 });
    this.itemNameLabel.text = CommonData.set_lg_func(row?.NameId ?? 0);
    this.itemDesLabel.text = CommonData.replaceStr(CommonData.set_lg_func(row?.DesId ?? 0), FIRST_LEVEL);
    this.itemCountLabel.text = LeftCount;
    this.itemPriceLabel.text = Price;
    this.itemStateToggle[LeftCount > 0 ? 1 : 0]!.on = true;
  }

  onClickUse(): void {
    this.use();
  }
}
