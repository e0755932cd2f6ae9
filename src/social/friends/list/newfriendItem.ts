/*
 * Shows one friend in a row and passes clicks back to the list that owns the row. The selection,
 * the delete mode and the ticks are kept by the list and handed in with `initData`; the row itself
 * remembers only its friend.
 */
import { Component, type Label, type Node, type RichText, type Toggle } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { FriendRecord } from '../../../core/records';
import { lastSeen } from '../../../ui/information/player-texts';
import { CharUtility } from '../../chat/CharUtility';
import type { PersonCard } from '../PersonCard';
import type { friendList } from './friendList';

/** A friend in the list. */
export class newfriendItem extends Component {
  person!: PersonCard;
  labellv!: Label;
  labelCE!: Label;
  /** Intimacy. */
  labelHG!: Label;
  /** When he was last seen. */
  labelOl!: RichText;
  /** Shows on the one who was chosen. */
  sprite!: Node;
  /** Ticked to be deleted. */
  newtoggle!: Toggle;
  siliaoNode!: Node;
  /**
   * Set by the list just before it calls `initData`; the click handlers need it.
   */
  list!: friendList;

  private friend!: FriendRecord;

  initData(friend: FriendRecord, isSelected: boolean, isDeleting: boolean, isTicked: boolean): void {
    this.friend = friend;
    this.person.initData(friend);
    this.labellv.text = `LV.${friend.Level}`;
    this.labelCE.text = CommonData.toThousands(friend.CE);
    this.labelHG.text = CommonData.toThousands(friend.Close);
    this.labelOl.text = lastSeen(friend.EndAccessTime);
    this.sprite.active = isSelected;
    this.newtoggle.node.active = isDeleting;
    // Written at every fill, or a row that is given another friend would keep the former tick.
    this.newtoggle.on = isTicked;
    this.siliaoNode.active = !isDeleting;
  }

  onClick(): void {
    // The list finds the friend with `indexOf`, so it must get the very record that it handed in,
    // not a copy.
    this.list.onSelectCellItem(this.friend);
  }

  onClickBack(): void {
    this.list.tick(this.friend, this.newtoggle.on);
  }

  onClickSiliao(): void {
    CharUtility.create_NewPrivateChar(CommonData._UserId ?? 0, this.friend.Id);
  }
}
