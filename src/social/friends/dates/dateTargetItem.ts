import { Component, type Label, type Node, type RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { DateFriend } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import type { PersonCard } from '../PersonCard';
import type { dateRoom } from './dateRoom';

/** A friend whom the player can meet. */
export class dateTargetItem extends Component {
  person!: PersonCard;
  /** Dates so far, and intimacy. */
  dateTimesLabel!: Label;
  opinion!: Label;
  offlineTimeLabel!: RichText;
  selFrame!: Node;
  room!: dateRoom;

  private friend!: DateFriend;

  initData(friend: DateFriend, isSelected: boolean): void {
    this.friend = friend;
    this.person.initData(friend);
    this.dateTimesLabel.text = friend.DateCount;
    this.opinion.text = friend.Close;
    this.offlineTimeLabel.text = lastSeenAbout(friend.EndAccessTime);
    this.selFrame.active = isSelected;
  }

  onClickItem(): void {
    this.room.onClickTargetItem(this.friend);
  }
}

/** Unlike in the list of friends, times are rounded. 0 means now. */
export function lastSeenAbout(lastAccess: number): string {
  const seconds = CommonData.get_server_CurTime() - lastAccess;
  if (lastAccess === 0 || seconds < 300) return `<color=#81ff3d>${phrase('associationScene.inzx')}</color>`;
  return `<color=#bec1c2>${howLong(seconds)}</color>`;
}

function howLong(seconds: number): string {
  const minutes = Math.round(seconds / 60);
  const hours = Math.round(minutes / 60);
  const days = Math.round(hours / 24);
  if (days > 0) return days + phrase('AutoTrans.3db9548');
  if (hours > 0) return hours + phrase('AutoTrans.3db6218');
  return minutes + phrase('AutoTrans.3dd4458');
}
