import type { Component, Node, ScrollView } from '#engine';
import { LayerCommon } from '../boxes/LayerCommon';
import { ItemRow } from './ItemRow';
import { LongList } from './LongList';

/**
 * A popup with a list of any length, or a part of a screen with one. Its layout says which node the rows are
 * copies of; that node lies outside of the list and carries an `ItemRow`. `setAllMonster` fills the list.
 *
 * Like every popup it keeps all touches on its node to itself. A part of a screen must not: it overrides `onLoad`
 * without calling that of this class.
 */
export class ListLayer<Entry> extends LayerCommon {
  // See `ListSettings`.
  spawnCount = 8;
  spacing = 5;
  bufferZone = 365;
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  petTableViewCell!: Node;

  /** The entries shown. */
  currentArray: readonly Entry[] = [];
  private list: LongList | null = null;

  /** The rows, in the order in which they were made. */
  get allItems(): readonly Node[] {
    return this.list?.rows ?? [];
  }

  /** Shows a list from its start, as `getAllList` prepares it. */
  setAllMonster(list: readonly Entry[]): void {
    this.reloadData(this.getAllList(list), true);
  }

  /** Fills all rows anew, with the list where it is. */
  initList(): void {
    this.rows.show(this.getTotalCount());
  }

  /** Shows other entries, and scrolls to the start of the list, or, unless it is very short, to its end. */
  reloadData(entries: readonly Entry[], toTop = false): void {
    this.currentArray = entries;
    this.initList();
    if (toTop) this.rows.scrollToStart(1);
    else if (entries.length >= this.spawnCount / 2) this.rows.scrollToEnd(0.1);
  }

  /** They are made when the list is first filled. */
  protected get rows(): LongList {
    this.list ??= new LongList(this, this.petTableViewCell, (row, index) => {
      const cell = row.need<ItemRow<Entry>>(ItemRow);
      cell.sceneNode ??= this.node;
      cell.updateItem(index, this.currentArray);
    });
    return this.list;
  }

  /** How many rows it takes to show all entries. */
  getTotalCount(): number {
    const { itemCount } = this.petTableViewCell.need<ItemRow<Entry>>(ItemRow);
    return Math.ceil(this.currentArray.length / itemCount);
  }

  // What subclasses can add

  /** Filters and sorts what is to be shown. */
  getAllList(list: readonly Entry[]): readonly Entry[] {
    return list;
  }

  /** Whether an item that the player has tapped can be selected. */
  isCanAddSelectItem(_item: Component): boolean {
    return true;
  }

  /** The player has selected an item, or changed his mind. */
  onSelectCellItem(_item: Component): void {}
}
