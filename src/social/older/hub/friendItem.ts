import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord } from '../../../core/records';
import type { UserItem } from '../../../ui/cells/UserItem';
import { nameWithLegion } from '../../../ui/information/player-texts';

/** A friend in the older list. */
export class friendItem extends Component {
  head!: UserItem;
  nameLabel!: Label;
  CE!: Label;
  deleteBtn!: Node;

  private friend!: FriendRecord;

  initData(friend: FriendRecord, isDeleting = false): void {
    this.friend = friend;
    this.head.initData(friend);
    this.nameLabel.text = nameWithLegion(friend);
    this.CE.text = CommonData.toThousands(friend.CE);
    this.deleteBtn.active = isDeleting;
  }

  open_delete_play_button(): void {
    this.deleteBtn.active = true;
  }

  close_delete_play_button(): void {
    this.deleteBtn.active = false;
  }

  /** The hub asks for the list again. */
  onClickDelete(): void {
    Scut.send({ ActionId: 2042, Id: this.friend.Id });
  }
}
