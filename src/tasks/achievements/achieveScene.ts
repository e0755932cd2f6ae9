import { AudioMng } from '../../core/AudioMng';
import { Scut } from '../../core/net/Scut';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { celebrate } from '../../ui/rewards/celebrate';
import { missionItem } from '../missionItem';
import { type ShownTask, TaskClass, type TaskListReply, type TaskRewardReply } from '../records';
import { TaskPanel } from '../TaskPanel';
import { describeTask, rewardOf } from '../tasks';
import { achievementChains } from './chains';

declare module '../../core/panels' {
  interface Panels {
    achieveScene: achieveScene;
  }
}

/** The achievements: of each chain the stage that the player is at. */
export class achieveScene extends TaskPanel {
  scrollView!: infScrollView<ShownTask>;

  override onLoad(): void {
    super.onLoad();
    this.askOnNewDay();
    this.scrollView.setItemUpdateFunc((row, index, entry) => this.fill(row.need(missionItem), index, entry));
  }

  open(): void {
    this.node.active = true;
    this.load();
  }

  close_button(): void {
    AudioMng.running.playCancel();
    this.after(0.1, this.leave);
  }

  protected override showTasks({ Items }: TaskListReply): void {
    const reported = Items.filter((entry) => entry.TaskClass === TaskClass.achievement);
    const tasks = achievementChains().flatMap((stages) => {
      const row = stages.find(({ Id }) => reported.some(({ TaskId }) => TaskId === Id));
      const entry = reported.find(({ TaskId }) => TaskId === row?.Id);
      return row && entry ? describeTask(entry, row) : [];
    });
    this.scrollView.initItems(tasks.sort((one, other) => other.TS - one.TS || one.Id - other.Id));
  }

  protected override onPaid(id: number, reply: TaskRewardReply): void {
    celebrate(this, rewardOf(id), reply);
  }

  private leave(): void {
    this.hide();
    Scut.send({ ActionId: 2001 });
  }
}
