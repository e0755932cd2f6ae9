import { Component } from '#engine';
import { CommonData } from '../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { ChatContact } from '../../core/records';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { CharFriendItem } from './CharFriendItem';
import { CharUtility, History, type PrivateChatTitle } from './CharUtility';
import type { charScrollLayer } from './charScrollLayer';

/** Whom the player has talked with in private, the latest first. The talk with one of them shows beside the list. */
export class LeftFriendChar extends Component {
  scrollView!: infScrollView<ChatContact>;
  charScrollLayer!: charScrollLayer;

  private contacts: readonly ChatContact[] = [];
  /** The next contact takes the place of one who is gone, so a double tap would meet him too. */
  private readonly deletions = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, contact) => {
      const item = row.need(CharFriendItem);
      item.list = this;
      item.initData(contact, contact === this.getCurSelItem());
    });
  }

  /** Shows those that the device knows too. */
  initData(contacts: readonly ChatContact[]): void {
    const last = contacts.at(-1);
    if (last && !CharUtility.get_setnewPrivate()) CharUtility.set_setnewPrivate(last.UserId);
    this.contacts = this.titles
      .sort((one, other) => other.Time - one.Time)
      .flatMap(({ UserId }) => contacts.find((contact) => contact.UserId === UserId) ?? []);
    this.scrollView.initItems(this.contacts);
    this.show_charScrollLayer();
  }

  /** Whose talk shows. */
  getCurSelItem(): ChatContact | undefined {
    return this.contacts.find(({ UserId }) => UserId === CharUtility.get_setnewPrivate());
  }

  onSelectCellItem(contact: ChatContact): void {
    if (contact === this.getCurSelItem()) return;
    CharUtility.set_setnewPrivate(contact.UserId);
    this.scrollView.reload_data(this.contacts);
    this.show_charScrollLayer();
  }

  delete(contact: ChatContact): void {
    this.deletions.run(async () => this.forget(contact));
  }

  /** With all that was said. */
  private forget({ UserId }: ChatContact): void {
    CharUtility.deleteCharData(this.user, UserId);
    this.initData(this.contacts.filter((contact) => contact.UserId !== UserId).reverse());
    const UIds = JSON.stringify(this.titles.map((title) => title.UserId));
    Scut.sendFrom(this, { ActionId: 2250, UIds }, (contacts) => this.initData(contacts));
  }

  private show_charScrollLayer(): void {
    const partner = this.getCurSelItem()?.UserId;
    this.charScrollLayer.node.active = partner !== undefined;
    if (partner === undefined) return;
    this.charScrollLayer.update_siliao_content(CharUtility.getSiLiaoData(this.user, partner), partner);
  }

  private get titles(): PrivateChatTitle[] {
    return CharUtility.getCharData(History.private, this.user);
  }

  private get user(): number {
    return CommonData._UserId ?? 0;
  }
}
