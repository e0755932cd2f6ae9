import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord } from '../../../core/records';
import { ListBox } from '../../../ui/lists/ListBox';
import type { NewFriendListBox } from './NewFriendListBox';

/** Something to do on a date, with the friend whom it is for and how close he is. */
export interface DateChoice {
  Id: number;
  UserId: number;
  Close: number;
}

const KINDS = 8;

/** Lets the player choose what to do with a friend. */
export class FriendWorkSelectBox extends ListBox<DateChoice> {
  friends!: NewFriendListBox;

  private readonly dates = new OneAtATime();

  initContent({ Id: UserId, Close }: Pick<FriendRecord, 'Id' | 'Close'>): void {
    this.initData(Array.from({ length: KINDS }, (_, index) => ({ Id: index + 1, UserId, Close })));
  }

  /** Where the server refuses it, the player can choose something else. */
  choose({ Id: Type, UserId: Id }: DateChoice): void {
    this.dates.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2043, Id, Type });
      if (!this.exists) return;
      if (ErrorCode !== 0) return this.friends.refresh();
      const { Close, DateId, LeftTime, IsDate } = Data;
      this.friends.updateCurItem({ Id, Close, DateId, LeftTime, IsDate });
      await this.close_box();
    });
  }

  override onClose(): void {
    this.close_box();
  }
}
