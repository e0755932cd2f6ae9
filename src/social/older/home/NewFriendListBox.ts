import { Component, type Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askInLayout } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { Latest } from '../../../core/common/Latest';
import { Scut } from '../../../core/net/Scut';
import type { FriendChange, FriendRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { FriendItem } from './FriendItem';
import type { FriendNode } from './FriendNode';
import type { firendHomeScene } from './firendHomeScene';

const MOST_FRIENDS = 50;

/** The friends. Whoever is selected gets a visit. */
export class NewFriendListBox extends Component {
  scrollView!: infScrollView<FriendRecord>;
  friendTotal!: Label;
  friendNode!: FriendNode;
  home!: firendHomeScene;

  selected: FriendRecord | null = null;
  /** Whose town shows. */
  private visited: FriendRecord | null = null;
  private readonly visits = new Latest();
  /** When the dates with them end, by their ids: records only tell how long that takes from their coming. */
  private readonly dateEnds = new Map<number, number>();

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, index, friend) => row.need(FriendItem).updataItem(index, friend));
    this.refresh();
  }

  /** Asks how things stand with the friends. */
  async refresh(isAwaited = true): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2039 }, { isAwaited });
    if (ErrorCode !== 0 || !this.exists) return;
    CommonData.setPlayerInfo(Data.Player);
    this.initData(Data.Items);
  }

  /** The player stays with the friend whom he visits, as long as he is one. */
  initData(friends: readonly FriendRecord[]): void {
    const host = friends.find(({ Id }) => Id === this.selected?.Id) ?? friends[0];
    this.visited = null;
    this.friendTotal.text = `${friends.length}/${MOST_FRIENDS}`;
    this.scrollView.initItems(friends);
    for (const friend of friends) this.noteDate(friend);
    this.select(null);
    if (host) this.setCurSelect(host);
  }

  async setCurSelect(friend: FriendRecord): Promise<void> {
    if (friend === this.selected) return;
    const isWanted = this.visits.begin();
    this.select(friend);
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2045, Id: friend.Id });
    if (!this.exists || !isWanted()) return;
    if (ErrorCode !== 0 || !('Stage' in Data)) {
      // The player is still where he was.
      this.select(this.visited);
      return;
    }
    this.visited = friend;
    this.home.initContent(Data);
  }

  private select(friend: FriendRecord | null): void {
    this.selected = friend;
    if (friend) CommonData.setDefendUserId(friend.Id);
    this.reloadData();
  }

  /** Takes over what has changed between the player and a friend: the selected one, where it names none. */
  updateCurItem(change: FriendChange): void {
    const { Id = this.selected?.Id } = change;
    const friend = this.scrollView.currenArray.find((one) => one.Id === Id);
    if (!friend) return;
    Object.assign(friend, change);
    if (change.LeftTime !== undefined) this.noteDate(friend);
    this.reloadData();
  }

  private noteDate({ Id, LeftTime }: FriendRecord): void {
    this.dateEnds.set(Id, CommonData.get_server_CurTime() + LeftTime);
  }

  reloadData(): void {
    this.friendNode.initData(this.selected, this.dateEnds.get(this.selected?.Id ?? 0));
    this.scrollView.reload_data(this.scrollView.currenArray);
  }

  onDeleteFriend(): void {
    const friend = this.selected;
    if (!friend) return;
    AudioMng.running.playButton();
    if (friend.LeftTime > 0) {
      toast(this, phrase('GoodFirends.ts6'));
      return;
    }
    const question = phrase('GoodFirends.ts7');
    askInLayout(this, 6, [question, friend.Name], () => this.delete(friend));
  }

  private async delete({ Id }: FriendRecord): Promise<void> {
    await Scut.ask({ ActionId: 2042, Id });
    if (this.exists) this.refresh();
  }
}
