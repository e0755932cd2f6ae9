import type { GoodsEntry } from '../../../core/records';
import { readAllGoods, tables } from '../../../core/tables/tables';
import type { BountyTask } from '../records';

/** What a mission brings: the rewards of its tasks together, each kind of goods once. */
export function rewardsOf(tasks: readonly BountyTask[]): GoodsEntry[] {
  return readAllGoods(tasks.map(({ TaskId }) => tables.MissionData[TaskId]?.jl));
}
