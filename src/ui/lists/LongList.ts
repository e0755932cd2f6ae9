import { copy, type Node, type ScrollView } from '#engine';

/** What a list needs to know. Popups and boxes with a list have these fields themselves. */
export interface ListSettings {
  /** Its content hangs from the view's upper edge, or begins at its left edge where it scrolls sideways. */
  scrollView: ScrollView;
  /** How many rows there are. Where they would not fill the view, there are more. */
  spawnCount: number;
  /** Before the first row, between rows, and after the last one. */
  spacing: number;
  /** How far from the middle of the view a row stays as it is, as long as it is not needed elsewhere. */
  bufferZone: number;
  /** More room before the first row, and after the last one. */
  margins?: readonly [before: number, after: number];
}

/**
 * Shows a list of any length with a few rows: one that has left the view is filled anew where the next one is
 * needed. So a list of thousands costs what a list of ten costs.
 */
export class LongList {
  /** In the order in which they were made, which is also their order while the list stands at its start. */
  readonly rows: Node[] = [];
  /** Which entry each row shows. */
  private shown: number[] = [];
  private length = 0;

  /** Rows are copies of a node. `fill` shows an entry in one of them; rows without an entry are hidden. */
  constructor(
    private readonly settings: ListSettings,
    private readonly template: Node,
    private readonly fill: (row: Node, index: number) => void,
  ) {
    settings.scrollView.scroll.push(() => this.follow());
  }

  /** Shows so many entries, all rows filled anew. The view stays where it is, as far as the list reaches. */
  show(length: number): void {
    const { content, settings, step } = this;
    const [before, after] = settings.margins ?? [0, 0];
    this.length = length;
    content[this.isVertical ? 'height' : 'width'] = before + length * step + settings.spacing + after;
    if (this.offset > this.end) this.scrollTo(this.end);
    const count = Math.max(settings.spawnCount, Math.ceil(this.viewLength / step) + 1);
    while (this.rows.length < count) this.addRow();
    const { middle } = this;
    for (const turn of this.rows.keys()) this.put(turn, this.indexFor(turn, middle));
  }

  scrollToStart(seconds: number): void {
    this.glideTo(0, seconds);
  }

  scrollToEnd(seconds: number): void {
    this.glideTo(this.end, seconds);
  }

  /** Brings an entry to the start of the view, as far as the list reaches. */
  scrollToEntry(index: number, seconds: number): void {
    this.glideTo(Math.min(this.end, index * this.step), seconds);
  }

  /** Destroys the rows; the next `show` makes new ones. */
  clear(): void {
    for (const row of this.rows.splice(0)) row.destroy();
    this.shown = [];
  }

  private addRow(): void {
    const row = copy(this.template);
    row.active = false;
    this.rows.push(row);
    this.content.add(row);
  }

  private follow(): void {
    const { middle } = this;
    for (const turn of this.rows.keys()) {
      const index = this.indexFor(turn, middle);
      if (index !== this.shown[turn]) this.put(turn, index);
    }
  }

  /**
   * Which entry a row is to show. The rows take turns along the list, round after round; each goes where its turn
   * comes nearest to the middle of the view.
   */
  private indexFor(turn: number, middle: number): number {
    const { length, step } = this;
    const count = this.rows.length;
    const last = this.shown[turn] ?? Number.POSITIVE_INFINITY;
    const stay = Math.min(this.settings.bufferZone, (count - 1) * step - this.viewLength / 2) / step;
    if (last < length && Math.abs(last - middle) < stay) return last;
    const lastRound = Math.floor((length - 1 - turn) / count);
    return turn + count * Math.max(0, Math.min(lastRound, Math.round((middle - turn) / count)));
  }

  private put(turn: number, index: number): void {
    const row = this.rows[turn]!;
    const place = this.start + (index + 0.5) * this.step;
    if (this.isVertical) row.y = -place;
    else row.x = place;
    this.shown[turn] = index;
    row.active = index < this.length;
    if (row.active) this.fill(row, index);
  }

  /** On a long way there would be nothing to see but rows that rush by, so it begins one view before its end. */
  private glideTo(offset: number, seconds: number): void {
    const { viewLength } = this;
    this.scrollTo(Math.max(offset - viewLength, Math.min(offset + viewLength, this.offset)));
    this.scrollTo(offset, seconds);
  }

  private scrollTo(offset: number, seconds = 0): void {
    this.settings.scrollView.scrollTo({ [this.axis]: offset }, seconds);
  }

  // Measures along the list

  private get isVertical(): boolean {
    return this.settings.scrollView.vertical;
  }

  private get axis(): 'x' | 'y' {
    return this.isVertical ? 'y' : 'x';
  }

  private get content(): Node {
    return this.settings.scrollView.content!;
  }

  private get offset(): number {
    return this.settings.scrollView.offset[this.axis];
  }

  /** The offset at which the end of the list shows. */
  private get end(): number {
    return this.settings.scrollView.maxOffset[this.axis];
  }

  private get viewLength(): number {
    const view = this.content.parent!;
    return this.isVertical ? view.height : view.width;
  }

  /** From one row to the next. */
  private get step(): number {
    const { template, settings } = this;
    return (this.isVertical ? template.height : template.width) + settings.spacing;
  }

  /** Where the room of the first row begins, with half of the spacing on each side of a row. */
  private get start(): number {
    return (this.settings.margins?.[0] ?? 0) + this.settings.spacing / 2;
  }

  /** Which entry lies in the middle of the view, with fractions. */
  private get middle(): number {
    return (this.offset + this.viewLength / 2 - this.start) / this.step - 0.5;
  }
}
