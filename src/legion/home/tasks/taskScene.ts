import { copy, type Label, type Node, type ProgressBar } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { allRows, readGoods } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { celebrate } from '../../../ui/rewards/celebrate';
import type { ActivityBox, ActivityBoxReply, ActivityReply, GroupBasicData } from '../../records';
import type { LegionHeader } from '../LegionHeader';
import { joinLayer } from '../lists/joinLayer';
import { btBoxNode, ChestState, chestIndex, tellChestState } from './btBoxNode';
import type { LegionTask } from './btTaskTableViewCell';
import type { LegionChestRow } from './records';

/** What the members of the legion do together each day, and the chests that it opens for everybody. */
export class taskScene extends joinLayer<LegionTask> {
  header!: LegionHeader;
  activeCount!: Label;
  /** Until all begins anew. */
  timeLabel!: Label;
  taskProgressBar!: ProgressBar;
  /** What the chests are copies of. */
  boxNode_1!: Node;
  /** The length of the bar, on which the chests stand. */
  boxList!: Node;

  private activity: ActivityReply | null = null;
  private readonly claims = new OneAtATime();
  private readonly patience = new Patience();

  override onLoad(): void {
    this.every(1, this.count);
    super.onLoad();
  }

  initData(activity: ActivityReply, legion: GroupBasicData): void {
    this.header.show(legion);
    this.showActivity(activity);
  }

  private showActivity(activity: ActivityReply): void {
    this.activity = activity;
    this.activeCount.text = activity.CurActive;
    this.taskProgressBar.progress = activity.CurActive / activity.ActiveMax;
    this.onUpdateTimer();
    this.initBox(activity);
    this.setAllMonster(activity.Items);
  }

  updateBoxState(boxes: ActivityBox[]): void {
    if (!this.activity) return;
    this.activity = { ...this.activity, BoxItems: boxes };
    this.initBox(this.activity);
  }

  /** A chest that waits is opened; others tell what they hold. */
  onClickBox(row: LegionChestRow, state: number): void {
    const chest = this.activity?.BoxItems[chestIndex(row)];
    if (chest && state === ChestState.claimable) {
      this.claims.run(() => Scut.send({ ActionId: 2178, Id: chest.Id }, (reward) => this.showLoot(reward)));
      return;
    }
    const title = phrase('associationScene.active5');
    const text = tellChestState(row, state);
    KovData.panelLoadFunc(this, 'prefabs/hydBxAwardBox', null, title, text, readGoods(row.jl));
  }

  /** Whoever has left the legion meanwhile sees elsewhere what he has got. */
  private showLoot(reward: ActivityBoxReply): void {
    celebrate(this, reward.getGoods, reward);
    if (this.exists) this.updateBoxState(reward.BoxItems);
  }

  private initBox({ CurActive, ActiveMax, BoxItems }: ActivityReply): void {
    const rows = allRows('GroupActiveBoxData');
    if (this.boxList.children.length === 0) for (const row of rows) this.addChest(row.active / ActiveMax);
    for (const [index, row] of rows.entries()) {
      const isOpen = CurActive >= row.active;
      const state = BoxItems[index]?.IsReward
        ? ChestState.claimed
        : isOpen
          ? ChestState.claimable
          : ChestState.locked;
      this.boxList.children[index]?.need(btBoxNode).initData(row, state, this);
    }
  }

  private addChest(share: number): void {
    const chest = copy(this.boxNode_1);
    chest.active = true;
    chest.moveTo(this.boxList.width * share, 9);
    this.boxList.add(chest);
  }

  private count(): void {
    this.onUpdateTimer();
    const tomorrow = this.activity?.NextTimeStamp ?? Number.POSITIVE_INFINITY;
    if (!this.patience.isOver(tomorrow)) return;
    const known = () => this.activity;
    lookAgain(this, { ActionId: 2177 }, known, (activity) => this.showActivity(activity));
  }

  private onUpdateTimer(): void {
    if (this.activity) this.timeLabel.text = CommonData.getTimeFormate(this.activity.NextTimeStamp);
  }
}
