import { Component, type Node, type RichText, type ToggleGroup } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord, FriendsReply } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import type { friendAddLayer } from '../adding/friendAddLayer';
import type { friendMain } from '../friendMain';
import { Tab } from '../tabs';
import type { friendInfoLayer } from './friendInfoLayer';
import { newfriendItem } from './newfriendItem';

/** By the order of the toggles: all friends, those of the own legion, and the others. */
const FILTERS: readonly ((friend: FriendRecord) => boolean)[] = [
  () => true,
  ({ GroupFriend }) => GroupFriend === 1,
  ({ GroupFriend }) => GroupFriend !== 1,
];

/** The friends, in the server's order. Beside them shows the one that the player has chosen. */
export class friendList extends Component {
  selectLayer1!: ToggleGroup;
  /** How many there are. */
  richtext!: RichText;
  /** The usual buttons, and those that show while friends are ticked to be deleted. */
  btnLayer!: Node;
  deleteLayer!: Node;
  /** What shows without friends, and with them. */
  noWodk!: Node;
  Wodk!: infScrollView<FriendRecord>;
  friendInfoLayer!: friendInfoLayer;
  /** Somebody asks to be a friend. */
  newSp!: Node;
  main!: friendMain;
  friendAddLayer!: friendAddLayer;

  private reply!: FriendsReply;
  private shown: readonly FriendRecord[] = [];
  /** The place in the list of the friend who shows beside it, or -1. */
  private selected = 0;
  private isDeleting = false;
  private readonly ticked = new Set<FriendRecord>();

  override onLoad(): void {
    this.Wodk.setItemUpdateFunc((row, index, friend) => {
      const item = row.need(newfriendItem);
      item.list = this;
      item.initData(friend, index === this.selected, this.isDeleting, this.ticked.has(friend));
    });
  }

  /** Shows a new reply, from the first friend on or with the list as it is. */
  initData(reply: FriendsReply, isFresh: boolean): void {
    this.reply = reply;
    this.newSp.active = reply.IsRed;
    if (isFresh) this.selected = 0;
    else if (this.selectLayer1.chosen > 0) this.selected = -1;
    this.setDeleting(false);
    if (isFresh) this.Wodk.scrollView.scrollToTop(1);
  }

  onClickSelectBack(): void {
    this.selected = 0;
    this.fill();
    this.Wodk.scrollView.scrollToTop(1);
  }

  onSelectCellItem(friend: FriendRecord): void {
    this.selected = this.shown.indexOf(friend);
    this.fill();
  }

  tick(friend: FriendRecord, on: boolean): void {
    if (on) this.ticked.add(friend);
    else this.ticked.delete(friend);
  }

  onClickAdd(): void {
    this.friendAddLayer.open();
  }

  onClickDelete(): void {
    if (this.shown.length > 0) this.setDeleting(true);
  }

  onClickDeleteClose(): void {
    this.setDeleting(false);
  }

  onClickDeleteOK(): void {
    const chosen = this.shown.filter((friend) => this.ticked.has(friend));
    this.setDeleting(false);
    this.delete(chosen);
  }

  async delete(friends: readonly FriendRecord[]): Promise<void> {
    const Ids = JSON.stringify(friends.map(({ Id }) => Id));
    const { ErrorCode } = await Scut.ask({ ActionId: 2042, Ids });
    if (ErrorCode === 0 && this.running) this.main.open(Tab.friends);
    else if (ErrorCode !== 0 && this.exists) this.main.refresh(Tab.friends);
  }

  private setDeleting(on: boolean): void {
    this.isDeleting = on;
    this.ticked.clear();
    this.btnLayer.active = !on;
    this.deleteLayer.active = on;
    this.fill();
  }

  private fill(): void {
    this.shown = this.reply.Items.filter(FILTERS[this.selectLayer1.chosen]!);
    this.noWodk.active = this.shown.length === 0;
    this.Wodk.initItems(this.shown);
    this.friendInfoLayer.initData(this.shown[this.selected], this.reply, this.isDeleting);
    this.richtext.text = CommonData.replaceStr(
      '<color=#464958>{0}</c><color=#464958>{1}</c><color=#464958>/{2}</color>',
      phrase(['好友数量:', '好友數量:', 'Friends: ']),
      this.shown.length,
      CommonData.getConstantData('UserFriend.MaxCount') ?? '',
    );
  }
}
