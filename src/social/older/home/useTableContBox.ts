import type { Label, Node, Prefab } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import type { FriendRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { teachContent } from '../../../home/camp/teachContent';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { OldDateRow } from './records';

declare module '../../../core/panels' {
  interface Panels {
    useTableContBox: useTableContBox;
  }
}

/** The older choice of what to do on a date: `initContent` opens it, `set_click_fun` says who hears of the choice. */
export class useTableContBox extends LayerCommon {
  scrollViewContent!: Node;
  teachContent!: Prefab;
  titleLabel!: Label;

  private choose: ((kind: OldDateRow) => void) | null = null;

  initContent({ Close }: Pick<FriendRecord, 'Close'>): void {
    this.node.active = true;
    for (const row of [...this.scrollViewContent.children]) row.destroy();
    // The last one is never offered.
    for (const kind of tables.yuihui.slice(1, -1)) {
      if (!kind || kind.close > Close) break;
      const row = this.teachContent.create();
      this.scrollViewContent.add(row);
      const content = row.need<teachContent<OldDateRow>>(teachContent);
      content.initData(CommonData.set_lg_func(kind.DesId) || kind.cont, 60 * kind.tim);
      content.set_type(kind);
      content.set_func(() => this.touchendTeach(kind));
    }
  }

  set_title_content(title: string): void {
    this.titleLabel.text = title;
  }

  set_click_fun(choose: (kind: OldDateRow) => void): void {
    this.choose = choose;
  }

  touchendTeach(kind: OldDateRow): void {
    AudioMng.running.playButton();
    this.choose?.(kind);
    this.node.active = false;
  }

  close_click_button(): void {
    AudioMng.running.playCancel();
    this.after(0.1, this.onClose);
  }
}
