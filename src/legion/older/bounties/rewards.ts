import type { GoodsEntry } from '../../../core/records';
import { readGoods, tables } from '../../../core/tables/tables';
import type { BountyTask } from '../records';

/** What a mission brings: the rewards of its tasks together, each kind of goods once. */
export function rewardsOf(tasks: readonly BountyTask[]): GoodsEntry[] {
  const counts = new Map<number, number>();
  for (const { TaskId } of tasks) {
    const goods = readGoods(tables.MissionData[TaskId]?.jl);
    for (const { Id, Count } of goods) counts.set(Id, (counts.get(Id) ?? 0) + Count);
  }
  return [...counts].map(([Id, Count]) => ({ Id, Count }));
}
