import type { Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord } from '../../../core/records';
import { Countdown } from '../../../home/town/Countdown';
import type { UserItem } from '../../../ui/cells/UserItem';
import { nameWithLegion } from '../../../ui/information/player-texts';

/** A friend in the older list. */
export class friendItem extends Countdown {
  head!: UserItem;
  nameLabel!: Label;
  CE!: Label;
  deleteBtn!: Node;
  /** How long a date with him still takes. */
  dateLabel!: Label;

  private friend!: FriendRecord;
  private readonly deletions = new OneAtATime();

  initData(friend: FriendRecord, isDeleting = false): void {
    this.friend = friend;
    this.head.initData(friend);
    this.nameLabel.text = nameWithLegion(friend);
    this.CE.text = CommonData.toThousands(friend.CE);
    this.deleteBtn.active = isDeleting;
    this.stop();
    this.pass(0);
  }

  /** A date with him begins, and takes so many seconds. */
  change_curent_start(seconds: number): void {
    this.begin(seconds);
    this.pass(seconds);
  }

  protected override pass(left: number): void {
    this.dateLabel.text = left > 0 ? CommonData.getTimeFormat(left) : '';
  }

  open_delete_play_button(): void {
    this.deleteBtn.active = true;
  }

  close_delete_play_button(): void {
    this.deleteBtn.active = false;
  }

  /** The hub shows who is left, whatever the server says. */
  onClickDelete(): void {
    this.deletions.run(async () => {
      await Scut.ask({ ActionId: 2042, Id: this.friend.Id });
      if (this.exists) await Scut.send({ ActionId: 2039 });
    });
  }
}
