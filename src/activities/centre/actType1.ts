import { Component } from '#engine';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { type ActEntry, type CurActItem, EntryState } from '../records';
import type { ActivityPage } from './ActivityPage';
import { actBXItem } from './actBXItem';

/** A path of chests, one for each goal of an activity. */
export class actType1 extends Component implements ActivityPage {
  list!: infScrollView<CurActItem>;

  private activity = 0;

  override onLoad(): void {
    this.list.setItemUpdateFunc((row, index, entry) => {
      const isLast = index === this.list.getItemCount() - 1;
      row.need(actBXItem).updateData(entry, this.activity, index, isLast);
    });
  }

  initData({ Id, CurActItem }: ActEntry): void {
    const isNew = this.list.allItems.length === 0;
    this.activity = Id;
    this.list.initItems(CurActItem);
    if (isNew) this.goToNextChest(CurActItem);
  }

  /** The player goes on where he has come to. */
  private goToNextChest(chests: readonly CurActItem[]): void {
    const next = chests.findIndex(({ State }) => State !== EntryState.claimed);
    const { scrollView, spacing } = this.list;
    const { height } = this.list.allItems[0] ?? { height: 0 };
    scrollView.scrollTo({ y: (Math.max(next, 1) - 1) * (height + spacing) });
  }
}
