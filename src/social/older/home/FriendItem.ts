import type { Label, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { FriendRecord } from '../../../core/records';
import type { UserItem } from '../../../ui/cells/UserItem';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { NewFriendListBox } from './NewFriendListBox';

/** A friend in the list of those who can be visited. */
export class FriendItem extends BoxRow<FriendRecord> {
  bg!: Sprite;
  /** Behind the others, and behind the selected one. */
  frameList: string[] = [];
  header!: UserItem;
  nameLabel!: Label;
  levelLabel!: Label;
  qingmiLabel!: Label;
  /** What the player can do for him: free him, share stamina, build, train. */
  spriteList: Sprite[] = [];
  boxNode!: NewFriendListBox;

  override initData(friend: FriendRecord): void {
    const { Name, Level, Close, IsSave, IsGiveSp, IsGetSp, IsUpSpeed, IsSteel } = friend;
    this.header.initData({ HeadId: friend.HeadId, HeadPic: friend.HeadPic });
    this.nameLabel.text = Name;
    this.levelLabel.text = `Lv.${Level}`;
    this.qingmiLabel.text = Close;
    this.bg.image = this.frameList[Number(friend === this.boxNode.selected)]!;
    const offers = [IsSave, IsGiveSp || IsGetSp, IsUpSpeed, IsSteel];
    for (const [at, sprite] of this.spriteList.entries()) sprite.grey = !offers[at];
  }

  onClick(): void {
    AudioMng.running.playButton();
    this.boxNode.setCurSelect(this.data);
  }
}
