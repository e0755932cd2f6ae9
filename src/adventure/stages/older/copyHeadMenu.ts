import { animate, type Node, stopMotions, to } from '#engine';
import type { scrollViewCom } from '../../../ui/lists/scrollViewCom';
import { copyHeadBox } from '../copyHeadBox';
import { copyTitles } from './copies';
import type { SectionRow } from './sectionItem';

/** Where the menu is out of sight, and where it hangs; it swings a little further. */
const HIDDEN = 110;
const SHOWN = -105;
const SWING = 10;

/** The header of the older map: a menu under it lists all chapters that are open. */
export class copyHeadMenu extends copyHeadBox {
  stageInfoBox!: Node;
  secSv!: scrollViewCom<SectionRow>;

  private isAppeard = false;

  override onLoad(): void {
    this.secSv.init();
  }

  initData(chapter: number, mode: number, maxChapter: number): void {
    const titles = copyTitles(mode);
    const last = Math.min(maxChapter, titles.length - 1);
    this.show(titles[chapter] ?? '', chapter, last);
    const rows = titles.slice(1, last + 1).map((ItemData, index): SectionRow => {
      return { key: index + 1 === chapter ? 1 : 0, Idx: index + 1, ItemData };
    });
    this.secSv.set_data(rows);
    const row = this.secSv.get_Item(chapter - 1);
    if (row) this.secSv.scroll_to_offset(-row.y + row.height / 2 - this.secSv.height / 2);
  }

  onClickPopupMenu(): void {
    if (this.isAppeard) this.onClickCloseMenu();
    else this.swing(HIDDEN, SHOWN - SWING, SHOWN);
  }

  onClickCloseMenu(): void {
    if (this.isAppeard) this.swing(SHOWN, SHOWN - SWING / 2, HIDDEN);
  }

  private swing(from: number, over: number, end: number): void {
    this.isAppeard = end === SHOWN;
    stopMotions(this.stageInfoBox);
    this.stageInfoBox.y = from;
    animate(this.stageInfoBox, to(0.2, { y: over }), to(0.1, { y: end }));
  }
}
