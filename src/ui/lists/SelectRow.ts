import type { Component } from '#engine';
import { ItemRow } from './ItemRow';
import { ListLayer } from './ListLayer';

type Item<Entry> = Component & { initData(entry: Entry): void; setSelect(isSelected: boolean): void };

/** A row of entries that a tap selects, if the list that it belongs to agrees. A second tap takes that back. */
export abstract class SelectRow<Entry, Type extends Item<Entry>> extends ItemRow<Entry, Type> {
  protected abstract isSelected(entry: Entry): boolean;
  /** Notes it in the entry, since items show others as the list moves. */
  protected abstract select(entry: Entry, isSelected: boolean): void;

  protected override initItem(item: Type, entry: Entry): void {
    super.initItem(item, entry);
    item.setSelect(this.isSelected(entry));
  }

  protected override onTap(item: Type, entry: Entry): void {
    const list = this.sceneNode.need<ListLayer<Entry>>(ListLayer);
    const isSelected = !this.isSelected(entry);
    if (isSelected && !list.isCanAddSelectItem(item)) return;
    this.select(entry, isSelected);
    item.setSelect(isSelected);
    list.onSelectCellItem(item);
  }
}
