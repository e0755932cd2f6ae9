import { Component, type Node, type ScrollView } from '#engine';
import { LongList } from './LongList';

/** The base of strips: entries side by side, any number of them, with one item for each. */
export abstract class Strip<Entry> extends Component {
  // See `ListSettings`.
  spawnCount = 12;
  spacing = 2;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the items are copies of. */
  MCItem!: Node;

  /** The entries shown. */
  currentArray: readonly Entry[] = [];
  private list: LongList | null = null;

  /** Shows an entry of `currentArray` in an item. */
  protected abstract fill(item: Node, index: number): void;

  /** Fills all items anew, with the strip where it is. */
  initList(): void {
    this.rows.show(this.currentArray.length);
  }

  /** The items are made when the strip is first filled. */
  protected get rows(): LongList {
    this.list ??= new LongList(this, this.MCItem, (item, index) => this.fill(item, index));
    return this.list;
  }
}
