import { AudioMng } from '../core/AudioMng';
import { OneAtATime } from '../core/common/OneAtATime';
import { Scut } from '../core/net/Scut';
import { LayerCommon } from '../ui/boxes/LayerCommon';
import type { ShownTask, TaskListReply, TaskRewardReply } from './records';
import type { TaskItem } from './TaskItem';
import { goToTask } from './tasks';

/** What all panels of tasks do: they ask for the tasks, take rewards, and lead to where a task is done. */
export abstract class TaskPanel extends LayerCommon {
  private readonly claims = new OneAtATime();

  protected abstract showTasks(reply: TaskListReply): void;
  /** The reward of a task was taken, and the list shows it. */
  protected abstract onPaid(id: number, reply: TaskRewardReply): void;

  /** Takes over the list from the panel that had it before. */
  protected listen(): void {
    Scut.events.add(2050, (reply) => {
      AudioMng.running.playBigOpen();
      this.showTasks(reply);
    });
  }

  protected claim(id: number): void {
    this.claims.run(() =>
      Scut.send({ ActionId: 2051, Id: id }, (reply) => {
        if (!this.exists) return;
        this.showTasks(reply);
        this.onPaid(id, reply);
      }),
    );
  }

  /** Shows a task in a row, whose buttons work from then on. */
  protected fill(row: TaskItem, index: number, entry: ShownTask | undefined): void {
    row.set_finish_fun(({ Id }) => this.claim(Id));
    row.set_finish_fun2((id) => goToTask(id, this.node));
    row.updataItem(index, entry);
  }

  protected hide(): void {
    this.node.active = false;
  }
}
