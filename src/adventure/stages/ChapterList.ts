import { Component, type Prefab, type ScrollView } from '#engine';
import { CaptureItem } from './CaptureItem';
import { chapterAndMode, Mode } from './chapters';
import type { CaptureEntry } from './records';

/** The row of chapters to choose from. The elite side of each is reached from its land. */
export class ChapterList extends Component {
  scroll!: ScrollView;
  /** What the cards are made from. */
  captureItemPre!: Prefab;

  private chapters: CaptureEntry[] = [];

  show(all: readonly CaptureEntry[]): void {
    this.node.active = true;
    this.chapters = all.filter(({ rowid }) => chapterAndMode(rowid).mode === Mode.normal);
    const list = this.scroll.content!;
    const isFirst = list.children.length === 0;
    for (const [at, chapter] of this.chapters.entries()) {
      if (isFirst) list.add(this.captureItemPre.create());
      list.children[at]!.need(CaptureItem).initData(chapter);
    }
    // The cards have their places from the next frame on.
    if (isFirst) this.after(0, this.scrollToSelected);
  }

  private scrollToSelected(): void {
    const selected = this.chapters.findIndex(({ isSel }) => isSel);
    if (selected < 0) return;
    const share = selected / Math.max(1, this.chapters.length - 1);
    this.scroll.scrollTo({ x: share * this.scroll.maxOffset.x }, 0.25);
  }
}
