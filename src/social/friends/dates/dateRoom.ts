import { Component, type Label, type Node, type Prefab, type RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { onNewDay } from '../../../core/common/new-day';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { Scut } from '../../../core/net/Scut';
import type { DateFriend, DatesReply } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { showGoods } from '../../../ui/information/show-goods';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import type { scrollViewCom } from '../../../ui/lists/scrollViewCom';
import { celebrate } from '../../../ui/rewards/celebrate';
import type { friendAddLayer } from '../adding/friendAddLayer';
import type { friendMain } from '../friendMain';
import { Tab } from '../tabs';
import type { DateFigure } from './DateFigure';
import { dateTargetItem } from './dateTargetItem';
import type { DateEntry, DateRow } from './records';

const DATES_A_DAY = 6;

/**
 * Where dates are made: the player chooses a friend, then what to do, then he waits until they are back, and takes what
 * they bring.
 */
export class dateRoom extends Component {
  /** How many dates there can still be, or how long one lasts. */
  LeftLabel!: RichText;
  LeftRepickBtn!: Node;
  playerAvatar!: DateFigure;
  targetAvatar!: DateFigure;
  /** Shows while the two are away, and when they are back. */
  xingmu!: Node;
  RightTitle!: Label;
  RightTips!: Label;
  /** The friends, with a way on, or one to find some. */
  RightTarget!: Node;
  RightTargetOkBtn!: Node;
  RightTargetAddBtn!: Node;
  TargetScrollView!: infScrollView<DateFriend>;
  /** What to do. */
  RightType!: Node;
  TypeScrollView!: scrollViewCom<DateEntry>;
  /** What a date has brought. */
  RightAward!: Node;
  AwardContent!: Node;
  awardItem!: Prefab;
  main!: friendMain;
  friendAddLayer!: friendAddLayer;

  private state!: DatesReply;
  private friend: DateFriend | null = null;
  private chosen: DateEntry | null = null;
  /** A date is under way. */
  private isWaiting = false;
  private readonly patience = new Patience();
  private readonly sending = new OneAtATime();

  override onLoad(): void {
    this.TargetScrollView.setItemUpdateFunc((row, _index, friend) => {
      const item = row.need(dateTargetItem);
      item.room = this;
      item.initData(friend, friend === this.friend);
    });
    this.TypeScrollView.init();
    this.every(1, this.countDown);
    const known = () => this.state;
    onNewDay(this, () =>
      lookAgain(this, { ActionId: 2045 }, known, (dates) => this.countDates(dates as DatesReply)),
    );
  }

  initData(reply: DatesReply): void {
    this.state = reply;
    if (reply.GetGoods.length > 0) this.showAward();
    else if (reply.LeftTimeStamp > 0) this.showDate();
    else this.showFriends();
  }

  // What the player taps

  onClickTargetItem(friend: DateFriend): void {
    this.friend = friend;
    this.TargetScrollView.reload_data(this.state.Items);
    this.targetAvatar.show(friend);
  }

  onClickComfirmTargetBtn(): void {
    if (!this.friend) toast(this, phrase('AutoTrans.3db9350'));
    else if (this.state.DateCount >= DATES_A_DAY) toast(this, phrase('AutoTrans.3ce7230'));
    else this.showKinds(this.friend);
  }

  onClickRepickBtn(): void {
    this.showFriends();
  }

  /** What there is to say of the chosen kind stands right below it. */
  onClickTypeItem(entry: DateEntry): void {
    if (entry === this.chosen) return;
    const { TypeScrollView: list, chosen } = this;
    if (chosen) {
      chosen.isSel = false;
      list.remove_data(chosen.index! + 1);
    }
    this.chosen = entry;
    entry.isSel = true;
    list.insert_data(entry.index! + 1, [{ ...entry, key: 1 }]);
    list.Refresh_viewPort();
    if (entry.index === list.get_Length() - 2) list.scroll_to_end();
  }

  onClickStartDateBtn(): void {
    const { friend, chosen } = this;
    if (!friend || !chosen) {
      toast(this, phrase('AutoTrans.3db60e0'));
      return;
    }
    this.sending.run(async () => {
      const request = { Id: friend.UserId, Type: chosen.kind.Id };
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2043, ...request });
      if (!this.running) return;
      if (ErrorCode === 0) this.main.showDates(Data);
      else await this.chooseAgain(friend, chosen.kind);
    });
  }

  /** After a refusal. Where a date can still be made, the player finds his choice as he has left it. */
  private async chooseAgain({ UserId }: DateFriend, kind: DateRow): Promise<void> {
    await this.main.refresh(Tab.dates);
    const friend = this.state.Items.find((one) => one.UserId === UserId);
    if (!friend || !this.running || !this.RightTarget.active) return;
    this.friend = friend;
    const entry = this.showKinds(friend).find((one) => one.kind === kind);
    if (entry) this.onClickTypeItem(entry);
  }

  onClickAwardTakeBtn(): void {
    this.sending.run(async () => {
      const goods = this.state.GetGoods;
      const { ErrorCode } = await Scut.ask({ ActionId: 2047 });
      if (ErrorCode === 0) celebrate(this, goods);
      if (this.exists) await this.main.refresh(Tab.dates);
    });
  }

  onClickShopBtn(): void {
    CommonData.goToShop('friendship');
  }

  onClickAddFriendBtn(): void {
    this.friendAddLayer.open();
  }

  // What shows

  private showFriends(): void {
    const { Items, Player } = this.state;
    this.friend = null;
    this.showView(this.RightTarget, 'AutoTrans.3ddb248');
    this.showCount();
    this.playerAvatar.show(Player);
    this.targetAvatar.show({ Sex: 0, AdvenId: 0 });
    this.TargetScrollView.initItems(Items);
    const hasFriends = Items.length > 0;
    this.RightTargetOkBtn.active = hasFriends;
    this.RightTargetAddBtn.active = !hasFriends;
    if (!hasFriends) this.RightTips.text = phrase(LONELY);
  }

  private showKinds(friend: DateFriend): DateEntry[] {
    this.chosen = null;
    this.showView(this.RightType, 'AutoTrans.3dd4c68');
    this.showCount();
    this.LeftRepickBtn.active = true;
    this.targetAvatar.show(friend);
    const kinds = tables.YuehuiData.slice(1).flatMap((kind) => kind ?? []);
    const entries = kinds.map((kind): DateEntry => ({ key: 0, kind, friend, isSel: false }));
    this.TypeScrollView.set_data(entries);
    return entries;
  }

  private showDate(): void {
    this.showView(null, 'AutoTrans.3dd4c68');
    this.xingmu.active = true;
    this.playerAvatar.hide();
    this.targetAvatar.hide();
    this.RightTips.text = phrase('AutoTrans.3db9410');
    this.isWaiting = true;
    this.countDown();
  }

  private showAward(): void {
    const { GetGoods, Player } = this.state;
    this.showView(this.RightAward, 'AutoTrans.3ddb0b0');
    this.showCount();
    this.xingmu.active = true;
    this.playerAvatar.show(Player);
    this.targetAvatar.show(this.state);
    showGoods(this, this.AwardContent, this.awardItem, GetGoods);
  }

  private showView(view: Node | null, title: Parameters<typeof phrase>[0]): void {
    for (const one of [this.RightTarget, this.RightType, this.RightAward]) one.active = one === view;
    this.LeftRepickBtn.active = this.xingmu.active = this.isWaiting = false;
    this.RightTips.text = '';
    this.RightTitle.text = phrase(title);
  }

  /** Nothing else changes: the player may be choosing whom to ask out, or what to do. */
  private countDates({ DateCount }: DatesReply): void {
    this.state = { ...this.state, DateCount };
    if (!this.isWaiting) this.showCount();
  }

  private showCount(): void {
    const { DateCount } = this.state;
    const color = DateCount < DATES_A_DAY ? '#4CE76B' : '#FF4F4F';
    this.LeftLabel.text =
      `<color=#e2e6ef>${phrase('AutoTrans.3ddbbc0')}(</c>` +
      `<color=${color}>${DateCount}</color><color=#e2e6ef>/${DATES_A_DAY})</c>`;
  }

  /** Asks what has become of the date once it is over, also if that was long ago. */
  private countDown(): void {
    if (!this.isWaiting) return;
    const end = this.state.LeftTimeStamp;
    const onDate = phrase(['约会中： ', '約會中： ', 'On a date: ']);
    const time = CommonData.getTimeFormate(end);
    this.LeftLabel.text = `<color=#e2e6ef>${onDate}</c><color=#4CE76B>${time}</color>`;
    if (this.patience.isOver(end + 1)) this.main.refresh(Tab.dates, false);
  }
}

const LONELY = [
  '您还没有好友\n快去添加好友然后找他们约会吧',
  '您還沒有好友\n快去新增好友然後找他們約會吧',
  'You have no friends yet.\nFind some, then ask them out!',
] as const;
