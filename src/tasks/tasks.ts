import type { Node } from '#engine';
import { CommonData } from '../core/CommonData';
import { MissionCommon } from '../core/MissionCommon';
import type { GoodsText } from '../core/tables/rows';
import { readList, tables } from '../core/tables/tables';
import { type ShownTask, type TaskEntry, type TaskRow, TaskStatus } from './records';

/** The row of a task of any class. */
export function taskRow(id: number): TaskRow | undefined {
  return tables.MeiRiMissionData[id] ?? tables.ChengjiuMissionData[id] ?? tables.JuqingMissionData[id];
}

/** Adds to an entry what its row in the tables tells, so that it can be shown. */
export function describeTask(entry: TaskEntry, { nameid, desid, tot, jl }: TaskRow): ShownTask {
  const isDone = entry.Progress >= tot;
  return Object.assign(entry, {
    Id: entry.TaskId,
    title: CommonData.set_lg_func(nameid),
    content: CommonData.set_lg_func(desid),
    tot,
    jl: readList<GoodsText>(jl),
    TS: entry.IsReward ? TaskStatus.claimed : isDone ? TaskStatus.claimable : TaskStatus.running,
  });
}

/** What the tables promise for a task. */
export function rewardOf(id: number): GoodsText[] {
  return readList(taskRow(id)?.jl);
}

/** The jump to where a task is done; 0 where there is none. */
export function jumpOf(id: number): number {
  return tables.MissonBassData[taskRow(id)?.typeid ?? 0]?.gotoid ?? 0;
}

/** Leads to where a task is done. The panel that lists it closes on the way. */
export function goToTask(id: number, panel: Node): void {
  MissionCommon.goToScene(jumpOf(id), panel);
}
