/*
 * Shows the cell and the name of one item, and passes a tap on to whoever has set `tapped`. An Id
 * that the item table lacks changes nothing.
 */
import { Component, type Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { CopyBuffEntry } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { showItem } from '../../../ui/cells/show-item';

/** An item that still does something on the board. */
export class copyBuffItem extends Component {
  /** Holds the item's cell. */
  IconSp!: Node;
  nameLabel!: Label;
  itemFac!: Prefab;

  /**
   * Does nothing until the list sets it, so a tap before that has no effect.
   */
  tapped: () => void = () => {};

  initData({ Id }: Pick<CopyBuffEntry, 'Id'>): void {
    const row = tables.PropsItemsData[Id];
    if (!row) return;
    showItem(this.IconSp, this.itemFac, { Id, Count: -1 });
    this.nameLabel.text = CommonData.set_lg_func(row.NameId);
  }

  onClickItem(): void {
    this.tapped();
  }
}
