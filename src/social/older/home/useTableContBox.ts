/*
 * Lists the date kinds of the `yuihui` table and passes on the one that is picked. The opener
 * registers a listener with `set_click_fun` and calls `initContent` with the friend's intimacy; a
 * tap then runs through `touchendTeach` to that listener.
 */
import type { Label, Node, Prefab } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { FriendRecord } from '../../../core/records';
import { allRows } from '../../../core/tables/tables';
import { offer } from '../../../home/camp/teach-rows';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { dateOffer } from './old-dates';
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

  /**
   * `dateOffer` compares inclusively: at a `Close` of 5 a row with `close` 5 is open and one with
   * 6 is not. A `tim` of 30 becomes 1800 seconds.
   */
  initContent({ Close }: Pick<FriendRecord, 'Close'>): void {
    this.node.active = true;
    offer(
      this.scrollViewContent,
      this.teachContent,
      // The last one is never offered.
      allRows('yuihui').slice(0, -1),
      (kind) => dateOffer(kind, Close),
      (kind) => this.touchendTeach(kind),
    );
  }

  set_title_content(title: string): void {
    this.titleLabel.text = title;
  }

  set_click_fun(choose: (kind: OldDateRow) => void): void {
    this.choose = choose;
  }

  /**
   * With no listener set, the tap still puts the box away. The node is only made inactive, so
   * `initContent` can show it again.
   */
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
