import { Component, type Label, type Node, type ProgressBar, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { showHead } from '../../../ui/cells/refill';
import type { BountyTask } from '../records';
import type { btTaskScene } from './btTaskScene';

/** One of the two tasks of a mission, and who does it. */
export class btTaskItem extends Component {
  /** What is to be done. */
  title!: Label;
  content!: Label;
  bar!: ProgressBar;
  barLabel!: Label;
  /** Who has taken it on, or the button with which the player does. */
  infoNode!: Node;
  addNode!: Node;
  lv!: Label;
  nameLb!: Label;
  sp!: Sprite;
  /** It is done. */
  mark!: Node;
  missions!: btTaskScene;

  private Id = 0;
  private TaskId = 0;

  setData(task: BountyTask, missionId: number): void {
    this.Id = missionId;
    this.TaskId = task.TaskId;
    const row = tables.MissionData[task.TaskId];
    const total = row?.tot ?? 0;
    this.title.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.content.text = row ? CommonData.set_lg_func(row.DesId) : '';
    this.bar.progress = total > 0 ? task.Process / total : 0;
    this.barLabel.text = `${task.Process}/${total}`;
    this.mark.active = task.Process >= total;
    this.showTaker(task);
  }

  addTask(): void {
    AudioMng.running.playButton();
    this.missions.change({ ActionId: 2159, Id: this.Id, TaskId: this.TaskId });
  }

  private showTaker(task: BountyTask): void {
    const isTaken = task.UserId !== 0;
    this.infoNode.active = isTaken;
    this.addNode.active = !isTaken;
    if (!isTaken) return;
    this.lv.text = `Lv.${task.Level}`;
    this.nameLb.text = task.Name;
    showHead(this.sp, task);
  }
}
