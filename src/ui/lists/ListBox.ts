import type { Node, ScrollView } from '#engine';
import { BoxLayer } from '../boxes/BoxLayer';
import { BoxRow } from './BoxRow';
import { LongList } from './LongList';

/** A box with a list of any length, one entry in each row. `initData` opens it, `close_box` closes it. */
export abstract class ListBox<Entry> extends BoxLayer {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 10;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the rows are copies of: a node outside of the list, with a `BoxRow`. */
  workItem!: Node;

  /** The entries shown. */
  currenArray: readonly Entry[] = [];
  protected list: LongList | null = null;

  initData(entries: readonly Entry[]): void {
    this.show();
    this.scrollView.scrollToTop();
    this.reloadData(entries);
  }

  /** Shows other entries, with the list where it is. */
  reloadData(entries: readonly Entry[]): void {
    this.currenArray = entries;
    this.list ??= new LongList(this, this.workItem, (row, index) => {
      row.need<BoxRow<Entry>>(BoxRow).updataItem(index, this.currenArray[index]!);
    });
    this.list.show(entries.length);
  }

  /** Settles when it has gone. */
  close_box(): Promise<void> {
    return this.leave();
  }
}
