/*
 * Runs the older friends hub: it asks the server for the friends, draws them, and opens the radar,
 * the wishes and the visit records. The list is driven by events: whoever sends action 2039 causes
 * an answer that `initContent` draws. The delete mode lives in `isDeleting`, which both the rows
 * on show and rows filled later follow.
 */
import { Component, type Label, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { MissionCommon } from '../../../core/MissionCommon';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import type { chatRecordBox } from '../../records/chatRecordBox';
import type { supplicationList } from '../wishes/supplicationList';
import { friendItem } from './friendItem';
import { Mode, type Radar_player } from './Radar_player';

const HELP = 4;
/**
 * Only the second half of the count, as in "2/50"; the hub itself holds nobody to it.
 */
const MOST_FRIENDS = 50;

/** The parts that others can open the hub with. */
const [RADAR, WISHES] = [6, 7];

/** The older screen of friends: who they are, a radar that finds others, wishes, and who has been here. */
export class GoodFriendsMainScene extends Component {
  friendCount!: Label;
  deleteFriendButton!: Node;
  deleteLabel!: Label;
  scrollView!: infScrollView<FriendRecord>;
  radarScene!: Radar_player;
  supplicationList!: supplicationList;
  chatRecordBox!: chatRecordBox;
  /** Tells that a wish can be made today. */
  wishDot!: Node;

  private isDeleting = false;

  override onLoad(): void {
    // Reads `isDeleting` at the time a row is filled, so a row drawn during the delete mode gets
    // its delete button too.
    this.scrollView.setItemUpdateFunc((row, _index, friend) => {
      row.need(friendItem).initData(friend, this.isDeleting);
    });
    // Added before the first request goes out. The radar's way back and a deletion in `friendItem`
    // also send 2039 without a handler of their own, and rely on this one to redraw the list.
    Scut.events.add(2039, ({ Items }) => this.initContent(Items));
    Scut.send({ ActionId: 2039 });
    AudioMng.running.playBigOpen();
    this.wishDot.active = CommonData._redItems?.Wish ?? false;
  }

  /**
   * Opens the part that was asked for before the scene was entered, 6 for the radar and 7 for the
   * wishes. The wish is then cleared so that the next visit opens plainly; other values are left
   * for whoever set them.
   */
  override start(): void {
    const part = MissionCommon._smallSceneId;
    if (part === RADAR) this.searchNearPlayButton();
    else if (part === WISHES) this.supplicationButton();
    else return;
    MissionCommon._smallSceneId = null;
  }

  /**
   * Each new list ends the delete mode. `setDeleting` comes after `initItems` because it goes
   * through the rows that the list then has.
   */
  initContent(friends: readonly FriendRecord[]): void {
    this.friendCount.text = `${friends.length}/${MOST_FRIENDS}`;
    this.deleteFriendButton.active = friends.length > 0;
    this.scrollView.initItems(friends);
    this.setDeleting(false);
  }

  deletePlayButton(): void {
    AudioMng.running.playButton();
    this.setDeleting(!this.isDeleting);
  }

  private setDeleting(isDeleting: boolean): void {
    this.isDeleting = isDeleting;
    this.deleteLabel.text = phrase(isDeleting ? 'GoodFirends.qx' : 'GoodFirends.sc');
    for (const row of this.scrollView.allItems) {
      const item = row.need(friendItem);
      if (isDeleting) item.open_delete_play_button();
      else item.close_delete_play_button();
    }
  }

  searchNearPlayButton(): void {
    this.radarScene.sendNewWork();
  }

  /**
   * Shows the radar in search mode with no players; they come only once `okButton` has asked for
   * them.
   */
  accurate_search_button(): void {
    this.radarScene.node.active = true;
    this.radarScene.initSceneContent([], Mode.search);
  }

  /**
   * The popup opens with the answer, so it never shows wishes from before the request.
   */
  supplicationButton(): void {
    Scut.sendFrom(this, { ActionId: 2088 }, ({ FriendWishItem, WishGiveCount }) =>
      this.supplicationList.open(FriendWishItem, WishGiveCount),
    );
  }

  /** The wish of today is made. */
  hideWishDot(): void {
    this.wishDot.active = false;
  }

  onClickMessage(): void {
    AudioMng.running.playButton();
    Scut.sendFrom(this, { ActionId: 2146 }, ({ Items }) => {
      this.chatRecordBox.setTitle(phrase('ChatRoom.ts13'));
      this.chatRecordBox.initData(Items);
    });
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  close_curren_scene(): void {
    AudioMng.running.playButton();
    CommonData.onShowNextScene('Home_tribal_scene');
  }
}
