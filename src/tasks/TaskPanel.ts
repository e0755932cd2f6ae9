import { AudioMng } from '../core/AudioMng';
import { Scut } from '../core/net/Scut';
import { LayerCommon } from '../ui/boxes/LayerCommon';
import { toast } from '../ui/boxes/toast';
import type { ShownTask, TaskListReply, TaskRewardReply } from './records';
import type { TaskItem } from './TaskItem';
import { goToTask } from './tasks';

/** What all panels of tasks do: they ask for the tasks, take rewards, and lead to where a task is done. */
export abstract class TaskPanel extends LayerCommon {
  /** The task whose reward is on its way, or 0. */
  private claimed = 0;

  protected abstract showTasks(reply: TaskListReply): void;
  /** The reward of a task was taken, and the list shows it. */
  protected abstract onPaid(id: number, reply: TaskRewardReply): void;

  /** Takes over the replies from the panel that had them before. */
  protected listen(): void {
    this.claimed = 0;
    Scut.events.add(2050, (reply) => {
      AudioMng.running.playBigOpen();
      this.showTasks(reply);
    });
    Scut.events.add(2051, (reply) => {
      const id = this.claimed;
      this.claimed = 0;
      this.showTasks(reply);
      this.onPaid(id, reply);
    });
    Scut.events.addErrorShow((_code, text, _data, action) => this.onRefused(text, action));
  }

  protected onRefused(text: string, action: number): void {
    if (action === 2051) this.claimed = 0;
    toast(this, text);
  }

  /** One reward at a time: a second tap asks for nothing. */
  protected claim(id: number): void {
    if (this.claimed) return;
    this.claimed = id;
    Scut.send({ ActionId: 2051, Id: id });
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
