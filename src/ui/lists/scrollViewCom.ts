import { Component, copy, log, type Node, NodePool, ScrollView } from '#engine';
import { phrase } from '../../texts/phrases';
import { ScrollItem } from './ScrollItem';

export interface ScrollEntry {
  /** Which of the templates shows it. */
  key: number;
  /** Its place in the list, kept by the list. */
  index?: number;
}

/** An entry in its place: the upper left corner, from which y counts down. */
interface Placed<Entry> {
  x: number;
  y: number;
  width: number;
  height: number;
  data: Entry;
  /** Only while it is in the view, or next to it. */
  node: Node | null;
}

/** A list whose entries can look different and have different sizes. Its owner calls `init` first. */
export class scrollViewCom<Entry extends ScrollEntry = ScrollEntry> extends Component {
  /** The node of the scroll view. */
  scrollView!: Node;
  /** A template for each key, with a `ScrollItem`. */
  itemsArr: Node[] = [];
  Vertical = false;
  gap_x = 0;
  gap_y = 0;
  left = 0;
  right = 0;
  top = 0;
  bottom = 0;

  private items: Placed<Entry>[] = [];
  private pools: NodePool[] = [];
  /** The offset at which it was last rendered; none when that has to be done again. */
  private curPos: number | null = null;

  init(): void {
    for (const template of this.itemsArr) template.active = false;
    this.pools = this.itemsArr.map((template) => new NodePool(() => copy(template)));
  }

  /** The size of what shows of the list. */
  get height(): number {
    return this.content.parent!.height;
  }
  get width(): number {
    return this.content.parent!.width;
  }

  /** Shows other entries, from the first. */
  set_data(entries: readonly Entry[]): void {
    this.clear_items();
    this.items = entries.map((entry) => this.pack_item(entry));
    this.layout_items();
    this.view.scrollTo({ x: 0, y: 0 });
  }

  insert_data(index: number, entries: readonly Entry[]): void {
    if (entries.length === 0 || !this.isValid(index, this.items.length)) return;
    this.items.splice(index, 0, ...entries.map((entry) => this.pack_item(entry)));
    this.layout_items();
  }

  append_data(entries: readonly Entry[]): void {
    this.insert_data(this.items.length, entries);
  }

  remove_data(index: number): void {
    if (this.items.length === 0 || !this.isValid(index, this.items.length - 1)) return;
    for (const item of this.items.splice(index, 1)) this.recycle_item(item);
    this.layout_items();
  }

  get_Item(index: number): Placed<Entry> | undefined {
    return this.items[index];
  }

  get_Length(): number {
    return this.items.length;
  }

  /** Fills the rows again, after their entries were changed. */
  Refresh_viewPort(): void {
    for (const { node, data } of this.items)
      node?.need<ScrollItem<Entry>>(ScrollItem).itemDataAssignment(data);
  }

  scroll_to_end(): void {
    if (this.Vertical) this.view.scrollToBottom(2);
    else this.view.scrollToRight(2);
  }

  scroll_to_offset(offset: number): void {
    this.view.scrollTo({ y: offset });
  }

  /** Takes all rows off the list. */
  clear_items(): void {
    for (const item of this.items) this.recycle_item(item);
    this.curPos = null;
  }

  /** Ends the list; `init` begins it anew. */
  destroy_items(): void {
    this.clear_items();
    for (const pool of this.pools) pool.clear();
    this.pools = [];
    this.items = [];
  }

  override update(): void {
    const { x, y } = this.view.offset;
    const position = this.Vertical ? y : x;
    if (position === this.curPos) return;
    this.curPos = position;
    this.render_items(position);
  }

  /** Has rows for the entries in the view, and for one more on each side. */
  private render_items(position: number): void {
    const end = position + (this.Vertical ? this.height : this.width);
    const before = this.items.findLastIndex((item) => this.startOf(item) + this.lengthOf(item) < position);
    const after = this.items.findIndex((item) => this.startOf(item) > end);
    for (const [index, item] of this.items.entries()) {
      if (index >= before && (index <= after || after < 0)) this.show_item(item);
      else this.recycle_item(item);
    }
  }

  private show_item(item: Placed<Entry>): void {
    const { x, y, data } = item;
    if (!item.node) {
      item.node = this.pools[data.key]!.get();
      item.node.active = true;
      this.content.add(item.node);
      item.node.need<ScrollItem<Entry>>(ScrollItem).itemDataAssignment(data);
    }
    item.node.moveTo(x, y);
  }

  private recycle_item(item: Placed<Entry>): void {
    if (item.node) this.pools[item.data.key]?.put(item.node);
    item.node = null;
  }

  private pack_item(data: Entry): Placed<Entry> {
    const template = this.itemsArr[data.key];
    if (!template) throw new Error(`${this.node.path} has no template ${data.key}`);
    return { x: 0, y: 0, width: template.width, height: template.height, data, node: null };
  }

  private layout_items(): void {
    const { Vertical, content } = this;
    let end = Vertical ? this.top : this.left;
    for (const [index, item] of this.items.entries()) {
      item.data.index = index;
      if (index > 0) end += Vertical ? this.gap_y : this.gap_x;
      if (Vertical) item.y = -end;
      else item.x = end;
      end += this.lengthOf(item);
    }
    const length = this.items.length > 0 ? end + (Vertical ? this.bottom : this.right) : 0;
    content[Vertical ? 'height' : 'width'] = length;
    this.curPos = null;
  }

  private startOf({ x, y }: Placed<Entry>): number {
    return this.Vertical ? -y : x;
  }

  private lengthOf({ width, height }: Placed<Entry>): number {
    return this.Vertical ? height : width;
  }

  private isValid(index: number, last: number): boolean {
    const isValid = index >= 0 && index <= last;
    if (!isValid) log.info(phrase('AutoTrans.D33e7728'), index);
    return isValid;
  }

  private get view(): ScrollView {
    return this.scrollView.need(ScrollView);
  }

  private get content(): Node {
    return this.view.content!;
  }
}
