import { CommonData } from '../../core/CommonData';
import { allRows, readList, tables } from '../../core/tables/tables';
import type { EggKind, PoolEntry } from './records';

/** What can hatch of the eggs of a kind. The plain ones hold something else every day. */
export function poolOf(kind: EggKind): PoolEntry[] {
  const row =
    kind === 1
      ? allRows('newChouKaData').find((day) => day.week === CommonData.getWeek())
      : tables.ChouKaWeightData[kind];
  return readList(row?.getgoods);
}
