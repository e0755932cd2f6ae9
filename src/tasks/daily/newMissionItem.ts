import type { Label, Node, Prefab, RichText, Toggle } from '#engine';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { type ShownTask, TaskStatus } from '../records';
import { TaskItem } from '../TaskItem';
import { jumpOf } from '../tasks';

/** A running mission that can be gone to has a look of its own, after those of the states. */
const WITH_WAY = 3;

/** A mission of the day. */
export class newMissionItem extends TaskItem {
  taskNameLabel!: Label;
  taskDesLabel!: RichText;
  /** Holds the reward. */
  awardList!: Node;
  itemFac!: Prefab;
  /** Tells how much activity it is worth. */
  awardLabel!: Label;
  btnStateToggle: readonly Toggle[] = [];
  /** In every look that tells the progress. */
  progressLabel: readonly Label[] = [];

  protected override show(entry: ShownTask): void {
    const { Id, title, content, Progress, tot, TS } = entry;
    this.taskNameLabel.text = title;
    this.taskDesLabel.text = content;
    for (const label of this.progressLabel) label.text = `[${Progress}/${tot}]`;
    const hasWay = TS === TaskStatus.running && jumpOf(Id) !== 0;
    this.btnStateToggle[hasWay ? WITH_WAY : TS - 1]!.on = true;
    this.awardLabel.text = `${phrase(['活跃+', '活躍+', 'Activity +'])}${tables.MeiRiMissionData[Id]?.active} `;
    this.showReward(this.awardList, this.itemFac, entry);
  }
}
