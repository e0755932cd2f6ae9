import { Component, type Node, type Toggle, type ToggleGroup } from '#engine';
import { Latest } from '../../core/common/Latest';
import { Scut } from '../../core/net/Scut';
import type { DatesReply, FriendsReply } from '../../core/records';
import { refreshBars } from '../../ui/UIControls/bars';
import type { dateRoom } from './dates/dateRoom';
import type { friendList } from './list/friendList';
import { Tab } from './tabs';

/** Shows the friends or the dates. What the player has chosen shows with its reply. */
export class friendMain extends Component {
  selectLayer1!: ToggleGroup;
  friendList!: friendList;
  dateRoom!: dateRoom;
  /** On the toggle of the dates: one of them has brought something. */
  rewardDot!: Node;

  /** The tab whose reply came last; none before the first one. */
  shown: Tab | null = null;
  private readonly opening = new Latest();

  onClickSelectBack(_toggle: Toggle, tab: string): void {
    this.open(Number(tab) as Tab);
  }

  /** Asks for a tab anew. With `isFresh` the friends show from the first one on. */
  async open(tab: Tab, isFresh = true, isAwaited = true): Promise<void> {
    const isWanted = this.opening.begin();
    const reply = await (tab === Tab.friends
      ? Scut.ask({ ActionId: 2039 }, { isAwaited })
      : Scut.ask({ ActionId: 2045 }, { isAwaited }));
    if (!this.exists || !isWanted()) return;
    if (reply.ErrorCode !== 0) this.selectLayer1.chosen = this.shown ?? -1;
    else if (tab === Tab.friends) this.showFriendList(reply.Data as FriendsReply, isFresh);
    else this.showDates(reply.Data as DatesReply);
  }

  /** Brings a tab up to date, unless the player has turned to the other one. */
  async refresh(tab: Tab, isAwaited = true): Promise<void> {
    if (this.selectLayer1.chosen === tab) await this.open(tab, false, isAwaited);
  }

  /** Also what the beginning of a date has brought. Answers that are still on their way are older. */
  showDates(reply: DatesReply): void {
    this.opening.forget();
    this.show(Tab.dates, reply);
    this.dateRoom.initData(reply);
  }

  private showFriendList(reply: FriendsReply, isFresh: boolean): void {
    this.show(Tab.friends, reply);
    this.friendList.initData(reply, isFresh);
  }

  private show(tab: Tab, { Player, IsReward }: FriendsReply | DatesReply): void {
    this.shown = tab;
    this.selectLayer1.chosen = tab;
    this.friendList.node.active = tab === Tab.friends;
    this.dateRoom.node.active = tab === Tab.dates;
    this.rewardDot.active = IsReward;
    refreshBars(Player);
  }
}
