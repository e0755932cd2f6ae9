import type { Label, Node, Prefab, ProgressBar } from '#engine';
import { phrase } from '../texts/phrases';
import { type ShownTask, TaskStatus } from './records';
import { TaskItem } from './TaskItem';
import { jumpOf } from './tasks';

/** From here on progress is counted in ten thousands. */
const MANY = 10_000;

/** A task of the story, or an achievement. */
export class missionItem extends TaskItem {
  titleLabel!: Label;
  textContent!: Label;
  /** Holds the reward. */
  layout!: Node;
  /** Its children belong to the states of `TaskStatus`, in their order. */
  buttonType!: Node;
  progressB!: ProgressBar;
  pbLabel!: Label;
  gift!: Prefab;

  protected override show(entry: ShownTask): void {
    this.titleLabel.text = entry.title;
    this.textContent.text = entry.content;
    for (const [index, state] of this.buttonType.children.entries()) state.active = index === entry.TS - 1;
    if (entry.TS === TaskStatus.running) this.showProgress(entry);
    this.showReward(this.layout, this.gift, entry);
  }

  private showProgress({ Id, Progress, tot }: ShownTask): void {
    this.pbLabel.text = `[${count(Progress)}/${count(tot)}]`;
    this.progressB.progress = Progress / tot;
    // Its round ends would show even without a length.
    this.progressB.bar!.active = Progress > 0;
    this.buttonType.at('type2/gotoBtn').active = jumpOf(Id) !== 0;
  }
}

function count(amount: number): string {
  return amount < MANY ? String(amount) : Math.floor(amount / MANY) + phrase('prefab.wan');
}
