import { Component, isSceneEnding, type Node, type Point, type Prefab, ScrollView } from '#engine';
import { type ListSettings, LongList } from './LongList';

type Filler<Entry> = (row: Node, index: number, entry: Entry) => void;

/**
 * A list of any length on the scroll view of its own node. Its owner says in its load step how to show an entry,
 * with `setItemUpdateFunc`, and then hands over the entries with `initItems`. Layouts say what the entries are:
 * `list={at('scrollView', InfScrollView<Mission>)}`.
 */
export class infScrollView<Entry = unknown> extends Component {
  /** What the rows are copies of: a prefab, or else a node outside of the list. */
  itemTemplate: Prefab | null = null;
  itemTemplateNode: Node | null = null;
  vertical = true;
  spacing = 5;
  /** More room at the ends of the list. */
  left = 0;
  right = 0;
  top = 0;
  bottom = 0;
  /** Whether rows get smaller towards the ends of the view. */
  isScaleFx = false;
  /** How far rows lie to the side at the ends of the view, as on an arc. */
  sectorRadius = 0;

  currenArray: readonly Entry[] = [];
  private itemUpdateFunc: Filler<Entry> = () => {};
  private list: LongList | null = null;

  get scrollView(): ScrollView {
    return this.node.need(ScrollView);
  }

  get allItems(): readonly Node[] {
    return this.list?.rows ?? [];
  }

  setItemUpdateFunc(fill: Filler<Entry>): void {
    this.itemUpdateFunc = fill;
  }

  /** Shows a list. New rows begin at its start; those that are there stay where they are. */
  initItems(entries: readonly Entry[]): void {
    if (this.allItems.length === 0) this.scrollView.scrollTo({ x: 0, y: 0 });
    this.reload_data(entries);
  }

  reload_data(entries: readonly Entry[]): void {
    this.currenArray = entries;
    this.list ??= this.createList();
    this.list.show(entries.length);
  }

  getItemCount(): number {
    return this.currenArray.length;
  }

  /** Where a node lies, measured from the middle of the view. */
  getPositionInView(node: Node): Point {
    const { x, y } = node.toWorld();
    return this.node.fromWorld(x, y);
  }

  override update(): void {
    if (!this.isScaleFx && this.sectorRadius === 0) return;
    const { vertical, node } = this;
    for (const row of this.allItems) {
      const { x, y } = this.getPositionInView(row);
      const away = Math.abs(vertical ? y / node.height : x / node.width) / 2;
      if (this.isScaleFx) row.scale = 1 - away;
      if (this.sectorRadius !== 0) row[vertical ? 'x' : 'y'] = this.sectorRadius * away;
    }
  }

  override onDisable(): void {
    if (!isSceneEnding()) this.list?.clear();
  }

  private createList(): LongList {
    const { scrollView, vertical, spacing, node } = this;
    const template = this.itemTemplate?.template ?? this.itemTemplateNode;
    if (!template) throw new Error(`${node.path} has nothing to make rows from`);
    scrollView.vertical = vertical;
    scrollView.horizontal = !vertical;
    const viewLength = vertical ? node.height : node.width;
    const rowLength = vertical ? template.height : template.width;
    const settings: ListSettings = {
      scrollView,
      spacing,
      // Rows are filled before they are seen, so that their pictures are there in time.
      spawnCount: 2 * Math.ceil(viewLength / (rowLength + spacing)),
      bufferZone: viewLength + 100,
      margins: vertical ? [this.top, this.bottom] : [this.left, this.right],
    };
    return new LongList(settings, template, (row, index) => {
      row.name = String(index);
      this.itemUpdateFunc(row, index, this.currenArray[index]!);
    });
  }
}
