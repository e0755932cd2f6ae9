import { Component, type EditBox, type Label, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { PlayerRecord } from '../../core/records';
import type { playerInfomation } from '../../home/player/playerInfomation';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { infScrollView } from '../../ui/lists/infScrollView';
import type { GroupItem, LegionList } from '../records';
import { associationItem } from './joining/associationItem';
import type { associationShow } from './own/associationShow';
import { markTab } from './tabs';

/** What `_shopScene` is while this scene runs. */
const SCREEN_CODE = 7;

/** The tabs of the page on which the player finds a legion. */
const [LIST, SEARCH] = [1, 2];

/** The older home of the legions: those that one can join, or the player's own. */
export class associationScene extends Component {
  /** The tabs. */
  leftButton!: Node;
  /** The page with the legions, and what its tabs show. */
  joinAssociation!: Node;
  showAssociationArray!: Node;
  findAssociation!: Node;
  scrollView!: infScrollView<GroupItem>;
  scrollView2!: infScrollView<GroupItem>;
  /** What the player looks for, and the words for when there is no such legion. */
  NameOrId!: EditBox;
  nothingFound!: Node;
  createAssociation!: Node;
  associationShow!: associationShow;
  bountyMissions!: Node;
  /** Names the page that shows. */
  title!: Label;
  playerBar!: playerInfomation;

  private selectIndex = LIST;
  private readonly joining = new OneAtATime();

  override onLoad(): void {
    CommonData._shopScene = SCREEN_CODE;
    this.playerBar.set_user_info(CommonData.getPlayerInfo());
    for (const list of [this.scrollView, this.scrollView2]) {
      list.setItemUpdateFunc((row, index, legion) => {
        const item = row.need(associationItem);
        item.updataItem(index, legion);
        item.set_finish_fun((tapped) => this.join(tapped));
      });
    }
    Scut.events.add(2103, (reply) => this.showLegions(this.scrollView, reply));
    Scut.events.add(2104, (reply) => {
      this.showLegions(this.scrollView2, reply);
      this.nothingFound.active = reply.GroupItem.length === 0;
    });
    Scut.events.add(2105, ({ Player }) => {
      if (!this.settle(Player)) this.askAgain();
    });
    if (CommonData.getPlayerInfo()?.GroupId) this.associationShow.get_scene();
    else this.showJoinPage();
  }

  // The legions that one can join

  liebiaoClickButton(): void {
    this.chooseTab(LIST);
  }

  findClickButton(): void {
    this.chooseTab(SEARCH);
  }

  find_association_btn(): void {
    AudioMng.running.playButton();
    this.scrollView2.initItems([]);
    this.search();
  }

  open_build_association(): void {
    AudioMng.running.playButton();
    this.createAssociation.active = true;
  }

  private showJoinPage(): void {
    this.joinAssociation.active = true;
    this.showTab(LIST);
  }

  private chooseTab(tab: number): void {
    AudioMng.running.playButton();
    if (tab !== this.selectIndex) this.showTab(tab);
  }

  /** What it has shown before is there at once. */
  private showTab(tab: number): void {
    this.selectIndex = tab;
    markTab(this.leftButton, tab);
    this.showAssociationArray.active = tab === LIST;
    this.findAssociation.active = tab === SEARCH;
    const list = tab === LIST ? this.scrollView : this.scrollView2;
    list.initItems(list.currenArray);
    if (tab === LIST) this.askAgain();
  }

  private askAgain(): void {
    if (this.selectIndex === SEARCH) this.search();
    else Scut.send({ ActionId: 2103, PageIndex: 1 });
  }

  private search(): void {
    Scut.send({ ActionId: 2104, GroupIdName: Scut.Utils.encodeUtf8(this.NameOrId.text) });
  }

  private showLegions(list: infScrollView<GroupItem>, { GroupItem, Player }: LegionList): void {
    if (!this.settle(Player)) list.initItems(GroupItem);
  }

  /** He may belong to a legion already, which then refuses him to all others; the list tells. */
  private join({ GroupId }: GroupItem): void {
    this.joining.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2105, GroupId });
      if (ErrorCode !== 0 && this.exists) this.askAgain();
    });
  }

  /**
   * Shows the page of where the player belongs: others can take him in and throw him out at any time. Tells whether he
   * is in a legion.
   */
  private settle(player: PlayerRecord): boolean {
    const { associationShow, joinAssociation } = this;
    this.playerBar.set_user_info(player);
    const isMember = player.GroupId !== 0;
    if (isMember !== joinAssociation.active) return isMember;
    for (const popup of this.node.getAllBelow<Component>(LayerCommon)) popup.node.active = false;
    if (isMember) {
      joinAssociation.active = false;
      associationShow.get_scene();
    } else {
      associationShow.node.active = false;
      this.leaveBounties();
      this.showJoinPage();
    }
    return isMember;
  }

  /** From the bounty missions back to the legion, from there home. */
  goback_btn(): void {
    AudioMng.running.playCancel();
    if (!this.bountyMissions.active) {
      CommonData.openScene('Home_tribal_scene');
      return;
    }
    this.leaveBounties();
    this.associationShow.node.active = true;
  }

  private leaveBounties(): void {
    this.title.text = phrase('associationScene.bt');
    this.bountyMissions.active = false;
  }
}
