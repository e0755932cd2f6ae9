/*
 * Opens the box with a set of entries and hands them to a scrolling list. The row filler is
 * registered on load, and from then on the list passes a row and its entry to `initData`.
 */
import type { Node } from '#engine';
import type { CopyBuffEntry } from '../../../core/records';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { copyBuffInfoItem } from './copyBuffInfoItem';

/** Tells what used items still do on the board. */
export class copyBuffInfoBox extends BoxLayer {
  buffSV!: infScrollView<CopyBuffEntry>;
  /** Says that there is nothing. */
  none!: Node;

  override onLoad(): void {
    super.onLoad();
    this.buffSV.setItemUpdateFunc((row, _index, buff) => row.need(copyBuffInfoItem).initData(buff));
  }

  open(buffs: readonly CopyBuffEntry[]): void {
    this.show();
    // Set on every opening, because an earlier one may have left the note in the other state.
    this.none.active = buffs.length === 0;
    this.buffSV.initItems(buffs);
  }

  onClickClose(): void {
    this.leave();
  }

  override onClose(): void {
    this.leave();
  }
}
