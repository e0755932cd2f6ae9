import { type Class, Component, contains, type Node, type Touch } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { make, type Template } from './template';

/** What rows are made of. */
type Item<Entry> = Component & { initData(entry: Entry): void };

/**
 * A row of a `ListLayer`: one item or several side by side, made once and refilled as the list moves. Its layout
 * places them; its class says what they are, and what a tap on one of them does, if anything.
 */
export abstract class ItemRow<Entry, Type extends Item<Entry> = Item<Entry>> extends Component {
  /** What the items are made like. */
  prefabItem!: Template;
  /** The node of the screen that hears of taps: the list's own, unless the layout names another. */
  sceneNode!: Node;

  /** How many items there are. */
  readonly itemCount: number = 1;
  /** Which row of the list it shows. */
  itemID = 0;
  /** What its items show, in their order. */
  dataArray: readonly Entry[] = [];

  protected abstract readonly itemType: Class<Type>;
  protected items: Type[] = [];
  private touched: Type | undefined;

  protected onTap?(item: Type, entry: Entry): void;

  protected initItem(item: Type, entry: Entry): void {
    item.initData(entry);
  }

  override onLoad(): void {
    if (!this.onTap) return;
    this.node.on('touchStart', this.touchStartItem, this);
    this.node.on('touchMove', this.touchMoveItem, this);
    this.node.on('touchEnd', this.onTouched, this);
  }

  /** Shows its part of a list. Items without an entry are hidden. */
  updateItem(row: number, list: readonly Entry[]): void {
    if (this.items.length === 0) this.makeItems();
    this.itemID = row;
    this.dataArray = list.slice(row * this.itemCount, (row + 1) * this.itemCount);
    for (const [at, item] of this.items.entries()) {
      const entry = this.dataArray[at];
      item.node.active = entry !== undefined;
      if (entry !== undefined) this.initItem(item, entry);
    }
  }

  private makeItems(): void {
    for (let made = 0; made < this.itemCount; made += 1) {
      const node = make(this.prefabItem);
      this.node.add(node);
      this.items.push(node.need(this.itemType));
    }
  }

  private touchStartItem(touch: Touch): void {
    this.touched = this.items.findLast((item) => isUnder(touch, item));
  }

  private touchMoveItem(touch: Touch): void {
    if (this.touched && !isUnder(touch, this.touched)) this.touched = undefined;
  }

  private onTouched(touch: Touch): void {
    const { touched } = this;
    if (!touched || !isUnder(touch, touched)) return;
    this.touched = undefined;
    AudioMng.running.playButton();
    this.onTap?.(touched, this.dataArray[this.items.indexOf(touched)]!);
  }
}

function isUnder({ x, y }: Touch, { node }: Component): boolean {
  return node.active && contains(node.worldBox, x, y);
}
