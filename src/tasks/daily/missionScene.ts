import { copy, type Label, type Node, type ProgressBar } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { allRows, tables } from '../../core/tables/tables';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { celebrate } from '../../ui/rewards/celebrate';
import {
  type ChestRow,
  type ShownTask,
  TaskClass,
  type TaskListReply,
  type TaskRewardReply,
} from '../records';
import { TaskPanel } from '../TaskPanel';
import { describeTask, rewardOf } from '../tasks';
import { ChestState, hybxItem } from './hybxItem';
import { newMissionItem } from './newMissionItem';

declare module '../../core/panels' {
  interface Panels {
    missionScene: missionScene;
  }
}

/** The missions of the day, and the chests that their activity opens. */
export class missionScene extends TaskPanel {
  scrollView!: infScrollView<ShownTask>;
  /** What the chests are copies of. */
  hybxItem!: Node;
  /** The bar on which they stand, from its left end on. */
  hyItemContent!: Node;
  hydPreLabel!: Label;
  hydPostLabel!: Label;
  hydProgressBar!: ProgressBar;

  private chests: readonly { row: ChestRow; marker: hybxItem }[] = [];

  override onLoad(): void {
    super.onLoad();
    this.askOnNewDay();
    this.scrollView.setItemUpdateFunc((row, index, entry) => {
      this.fill(row.need(newMissionItem), index, entry);
    });
    this.hydPostLabel.text = this.mostActivity;
    const rows = allRows('taskHybxData');
    this.chests = rows.map((row) => ({ row, marker: this.addChest(row) }));
  }

  open(): void {
    this.node.active = true;
    this.load();
  }

  close_button(): void {
    AudioMng.running.playCancel();
    Scut.send({ ActionId: 2001 });
    this.after(0.1, this.hide);
  }

  protected override showTasks(reply: TaskListReply): void {
    const level = CommonData.getPlayerInfo()?.Level ?? 0;
    const tasks = reply.Items.flatMap((entry) => {
      const row = tables.MeiRiMissionData[entry.TaskId];
      const isOpen = entry.TaskClass === TaskClass.daily && row && row.openlev <= level;
      return isOpen ? describeTask(entry, row) : [];
    });
    // What can be claimed comes first, and what was claimed last.
    this.scrollView.initItems(tasks.sort((one, other) => other.TS - one.TS));
    this.showActivity(reply);
  }

  protected override onPaid(id: number, reply: TaskRewardReply): void {
    celebrate(this, rewardOf(id), reply);
  }

  private showActivity({ Active, ActiveItems }: TaskListReply): void {
    const { mostActivity } = this;
    for (const { row, marker } of this.chests) {
      const isClaimed = ActiveItems.includes(row.rowid);
      const isReached = Active >= row.hyd;
      marker.updateState(
        isClaimed ? ChestState.claimed : isReached ? ChestState.claimable : ChestState.locked,
      );
    }
    this.hydPreLabel.text = Math.min(Active, mostActivity);
    this.hydProgressBar.progress = Active / mostActivity;
  }

  private addChest(row: ChestRow): hybxItem {
    const node = copy(this.hybxItem);
    node.active = true;
    node.moveTo((row.hyd / this.mostActivity) * this.hyItemContent.width, 0);
    this.hyItemContent.add(node);
    const marker = node.need(hybxItem);
    marker.initData(row);
    return marker;
  }

  private get mostActivity(): number {
    return allRows('taskHybxData').at(-1)?.hyd ?? 0;
  }
}
