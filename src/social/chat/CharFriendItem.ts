import { Component, type Label, type Node, type RichText } from '#engine';
import type { ChatContact } from '../../core/records';
import type { UserItem } from '../../ui/cells/UserItem';
import { lastSeen, nameWithLegion, vipTitle } from '../../ui/information/player-texts';
import type { LeftFriendChar } from './LeftFriendChar';

/** Somebody in the list of private talks. */
export class CharFriendItem extends Component {
  head!: UserItem;
  vipLv!: Label;
  NickName!: Label;
  /** When he was last seen. */
  onlion!: RichText;
  lvLabel!: Label;
  /** Shows on the one whose talk is open. */
  sprite!: Node;
  list!: LeftFriendChar;

  private contact!: ChatContact;

  initData(contact: ChatContact, isSelected: boolean): void {
    const { HeadId, HeadPic, VipLv, Level, EndAccessTime } = contact;
    this.contact = contact;
    this.head.initData({ HeadId, HeadPic });
    this.vipLv.text = vipTitle(VipLv);
    this.NickName.text = nameWithLegion(contact);
    this.lvLabel.text = `Lv${Level}`;
    this.onlion.text = lastSeen(EndAccessTime);
    this.sprite.active = isSelected;
  }

  onClick(): void {
    this.list.onSelectCellItem(this.contact);
  }

  onClickDelete(): void {
    this.list.delete(this.contact);
  }
}
