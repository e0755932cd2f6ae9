import type { Label, ProgressBar } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { ActivityReply } from '../../records';

export type LegionTask = ActivityReply['Items'][number];

/** A task of the legion, and how far its members have come with it. */
export class btTaskTableViewCell extends BoxRow<LegionTask> {
  titleLabel!: Label;
  tipLabel!: Label;
  progressBar!: ProgressBar;
  barLabel!: Label;

  override initData({ TaskId, Progress }: LegionTask): void {
    const row = tables.BingTuanMissionData[TaskId];
    if (!row) return;
    this.titleLabel.text = CommonData.set_lg_func(row.nameid);
    this.tipLabel.text = CommonData.replaceStr(phrase('associationScene.task2'), row.active, row.btexp);
    this.progressBar.progress = Progress / row.tot;
    this.barLabel.text = `${Progress}/${row.tot}`;
  }
}
