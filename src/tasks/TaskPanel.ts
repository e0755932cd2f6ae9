import { AudioMng } from '../core/AudioMng';
import { lookAgain } from '../core/common/look-again';
import { onNewDay } from '../core/common/new-day';
import { OneAtATime } from '../core/common/OneAtATime';
import { Scut } from '../core/net/Scut';
import type { ReplyRecord } from '../core/records';
import { LayerCommon } from '../ui/boxes/LayerCommon';
import { askForSums, refreshBars } from '../ui/UIControls/bars';
import type { ShownTask, TaskListReply, TaskRewardReply } from './records';
import type { TaskItem } from './TaskItem';
import { goToTask } from './tasks';

/** What all panels of tasks do: they ask for the tasks, take rewards, and lead to where a task is done. */
export abstract class TaskPanel extends LayerCommon {
  private readonly claims = new OneAtATime();
  /** What the server has told last. */
  private told: TaskListReply | null = null;

  protected abstract showTasks(reply: TaskListReply): void;
  /** The reward of a task was taken, and the list shows it. */
  protected abstract onPaid(id: number, reply: TaskRewardReply): void;

  /** Takes over the list from the panel that had it before, and asks for it. */
  protected async load(): Promise<void> {
    Scut.events.add(2050, (reply) => this.take(reply));
    const { ErrorCode } = await this.ask();
    if (ErrorCode === 0) AudioMng.running.playBigOpen();
  }

  /** Asks for the tasks. */
  protected ask(): Promise<ReplyRecord> {
    return Scut.send({ ActionId: 2050 });
  }

  /** For tasks that a new day begins anew, or brings further. */
  protected askOnNewDay(): void {
    const known = () => this.told;
    onNewDay(this, () => lookAgain(this, { ActionId: 2050 }, known, (reply) => this.take(reply)));
  }

  private take(reply: TaskListReply): void {
    this.told = reply;
    this.showTasks(reply);
  }

  protected claim(id: number): void {
    this.claims.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2051, Id: id }, (reply) => {
        refreshBars(reply.Player);
        if (this.exists) this.take(reply);
        this.onPaid(id, reply);
      });
      if (ErrorCode === 0 || !this.exists) return;
      // The list may be that of yesterday, and what got no answer may have been paid.
      askForSums();
      await this.ask();
    });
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
