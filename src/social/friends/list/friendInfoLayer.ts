import { type Button, Component, type Label, type Node, type Spine } from '#engine';
import { askInLayout } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { onNewDay } from '../../../core/common/new-day';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord, FriendsReply } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import { nameWithLegion } from '../../../ui/information/player-texts';
import { Tab } from '../tabs';
import type { friendFlowerList } from './friendFlowerList';
import type { friendList } from './friendList';
import type { friendTipLayer } from './friendTipLayer';
import { rescue } from './rescue';

/** The friend whom the player has chosen, and what he can do for him. */
export class friendInfoLayer extends Component {
  /** Shows while nobody is chosen. */
  kong!: Node;
  /** The friend's figure. */
  juese!: Spine;
  nameLabel!: Label;
  flowerNum!: Label;
  /** Flowers received, the shop, the ranking. */
  BtnLayer!: Node;
  /** What can be done for the friend. */
  layer1!: Node;
  /** Shows who holds him captive, and for how long. */
  laolongLayer!: Node;
  laolongName!: Label;
  remainingTime!: Label;
  /** How many the player has of each bouquet. */
  flowerItems: Label[] = [];
  /** How many he has given today. */
  giveFlowerLabel!: Label;
  list!: friendList;
  friendTipLayer!: friendTipLayer;
  friendFlowerList!: friendFlowerList;

  private friend: FriendRecord | undefined;
  private reply!: FriendsReply;
  private isDeleting = false;
  private readonly rescuing = new OneAtATime();
  private readonly patience = new Patience();

  override onLoad(): void {
    this.every(1, this.countDown);
    const known = () => this.reply;
    onNewDay(this, () => lookAgain(this, { ActionId: 2039 }, known, (reply) => this.countFlowers(reply)));
  }

  initData(friend: FriendRecord | undefined, reply: FriendsReply, isDeleting: boolean): void {
    this.friend = friend;
    this.reply = reply;
    this.isDeleting = isDeleting;
    const isCaptive = friend?.IsSlaveOwner ?? false;
    this.layer1.active = friend !== undefined && (isCaptive || !isDeleting);
    this.BtnLayer.active = !friend || this.layer1.active;
    this.kong.active = !friend;
    this.laolongLayer.active = isCaptive;
    for (const { node } of [this.nameLabel, this.flowerNum, this.juese]) node.active = friend !== undefined;
    if (!friend) return;
    this.nameLabel.text = nameWithLegion(friend);
    this.flowerNum.text = phrase(['鲜花数: ', '鮮花數: ', 'Flowers: ']) + friend.Flower;
    KovData._set_player_model(friend, this.juese);
    this.showFlowers();
    this.showCaptor(friend);
  }

  onClickHelp(): void {
    const { friend } = this;
    if (friend) this.rescuing.run(() => rescue(this, friend.Id, () => this.list.main.refresh(Tab.friends)));
  }

  onClickFlower(_button: Button, which: string): void {
    const kind = Number(which) - 1;
    if (this.friend) this.friendTipLayer.initData(this.friend, kind, this.reply.FlowerItems[kind]);
  }

  onClickDelete(): void {
    const { friend } = this;
    if (!friend) return;
    askInLayout(this, 6, [phrase('AutoTrans.3ce6ef0'), friend.Name], () => this.list.delete([friend]));
  }

  onClickInfo(): void {
    if (!this.friend) return;
    Scut.sendFrom(this, { ActionId: 2076, Id: this.friend.Id }, ({ Items: [player] }) => {
      if (!player) return;
      KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', null, player);
      // It offers to make friends with him.
      KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'set_click_btn', null);
    });
  }

  onClickToRecord(): void {
    Scut.sendFrom(this, { ActionId: 2146 }, ({ Items }) => this.friendFlowerList.initData(Items));
  }

  onClickToShop(): void {
    CommonData.goToShop('friendship');
  }

  onClickToRank(): void {
    CommonData.setScenePage(3);
    CommonData.onNewShowNextScene('RankingScene', true);
  }

  /** Nothing else changes: the player may be choosing friends in the list, which has the same reply. */
  private countFlowers({ FlowerCount }: FriendsReply): void {
    this.reply.FlowerCount = FlowerCount;
    this.showFlowers();
  }

  private showFlowers(): void {
    const { FlowerCount, FlowerItems } = this.reply;
    const limit = CommonData.getConstantData('FlowerSendTime');
    this.giveFlowerLabel.text = `${phrase('AutoTrans.3db9608')}(${FlowerCount}/${limit})`;
    for (const [kind, label] of this.flowerItems.entries()) {
      label.text = phrase(['可赠送:', '可贈送:', 'You have: ']) + (FlowerItems[kind]?.Count ?? 0);
    }
  }

  private showCaptor(friend: FriendRecord): void {
    if (!friend.IsSlaveOwner) return;
    const captor = nameWithLegion({ AbbName: friend.SlaveOwnerAbbName, Name: friend.SlaveOwnerName });
    this.laolongName.text = `${captor}  ${phrase('AutoTrans.3dc0428')}`;
    this.showTimeLeft(friend);
  }

  private showTimeLeft({ LeftTimeStamp }: FriendRecord): void {
    const left = CommonData.getTimeFormate(LeftTimeStamp);
    this.remainingTime.text = phrase(['剩余时间:', '剩餘時間:', 'Time left: ']) + left;
  }

  private countDown(): void {
    const { friend } = this;
    if (!friend?.IsSlaveOwner) return;
    this.showTimeLeft(friend);
    // A new list would end the choice of friends to delete.
    if (this.isDeleting) return;
    if (this.patience.isOver(friend.LeftTimeStamp)) this.list.main.refresh(Tab.friends, false);
  }
}
