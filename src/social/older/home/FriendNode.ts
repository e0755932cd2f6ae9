import { Component, type Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { showPicture } from '../../../ui/cells/refill';
import type { FriendWorkSelectBox } from './FriendWorkSelectBox';
import type { NewFriendListBox } from './NewFriendListBox';

/** An entry with this id is nobody. */
const NOBODY = -1;

const [GIVE, TAKE] = [1, 2];

/** What the player can do with the friend whom he visits: share stamina, send flowers, make a date. */
export class FriendNode extends Component {
  showBtn!: Node;
  tiliBtn!: Node;
  flowerBtn!: Node;
  yuehuiBtn!: Node;
  /** A date that is under way. */
  timerNode!: Node;
  timerLabel!: Label;
  dateSprite!: Sprite;
  friendWorkSelectBox!: FriendWorkSelectBox;
  list!: NewFriendListBox;

  private friend: FriendRecord | null = null;
  /** When the date is over. */
  private end = 0;
  private readonly patience = new Patience();
  private readonly exchange = new OneAtATime();

  override onLoad(): void {
    this.every(1, this.countDown);
  }

  initData(friend: FriendRecord | null, dateEnd = 0): void {
    this.friend = friend?.Id === NOBODY ? null : friend;
    this.end = dateEnd;
    const { DateId = 0, IsGetSp, IsGiveSp, IsDate } = this.friend ?? {};
    this.timerNode.active = DateId > 0;
    this.showBtn.active = this.friend !== null && DateId === 0;
    this.tiliBtn.active = Boolean(IsGetSp || IsGiveSp);
    this.flowerBtn.active = !IsGetSp;
    this.yuehuiBtn.active = Boolean(IsDate);
    if (DateId === 0) return;
    showPicture(this.dateSprite, tables.YuehuiData[DateId]?.Pic);
    this.showTime();
  }

  private showTime(): void {
    this.timerLabel.text = CommonData.getTimeFormate(this.end);
  }

  /** The list tells what has become of a date that is over. */
  private countDown(): void {
    if (!this.friend?.DateId) return;
    this.showTime();
    if (this.patience.isOver(this.end + 1)) this.list.refresh(false);
  }

  clickDateButton(): void {
    AudioMng.running.playButton();
    if (this.friend) this.friendWorkSelectBox.initContent(this.friend);
  }

  clickFlowerButton(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/flowerStore', 'initData');
  }

  /** Takes the stamina that the friend has given, or gives him some. */
  chickSendTili(): void {
    const { friend } = this;
    if (!friend) return;
    AudioMng.running.playButton();
    this.exchange.run(async () => {
      const Type = friend.IsGetSp ? TAKE : GIVE;
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2147, FriendId: friend.Id, Type });
      if (!this.exists) return;
      if (ErrorCode !== 0) return this.list.refresh();
      this.list.updateCurItem({ ...Data, Id: friend.Id });
      toast(this, phrase('ChatRoom.ts17'));
    });
  }
}
