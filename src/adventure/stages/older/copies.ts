import { CommonData } from '../../../core/CommonData';
import type { CopyMapReply } from '../../../core/records';
import type { CopyRow } from '../../../core/tables/rows';
import { allRows, tables } from '../../../core/tables/tables';
import { Mode, titleOf } from '../chapters';
import { type CopyStageRecord, StageState } from '../records';

/** The place whose stage opens the next chapter. */
const LAST_PLACE = 9;

/** The side that an adventure is on; those beyond the elite one count as normal. */
export function modeOf({ secId }: CopyRow): number {
  return Math.floor(secId / 10000) === 2 ? Mode.elite : Mode.normal;
}

/** The adventures that the server tells of, by their ids. */
export function readCopies({ Items, ClearList }: CopyMapReply): (CopyStageRecord | undefined)[] {
  const records: (CopyStageRecord | undefined)[] = [];
  for (const netData of Items) {
    const localData = tables.CopyDetailsData[netData.Id];
    if (localData) records[netData.Id] = { localData, netData, isClear: ClearList.includes(netData.Id) };
  }
  return records;
}

/** How far the player has come on both sides: the last chapter, and the stage that lies furthest. */
export function furthest({ Items, ClearList }: CopyMapReply): { chapters: number[]; stages: number[] } {
  const chapters = [1, 0];
  for (const id of ClearList) {
    const row = tables.CopyDetailsData[id];
    if (!row || Math.floor(row.secId / 10000) !== 1) continue;
    const last = Math.max(chapters[0]!, row.secIdx);
    chapters[0] = row.secId % 1000 === 100 * last + LAST_PLACE ? last + 1 : last;
  }
  const stages = [0, 0];
  for (const { Id, State } of Items) {
    const row = tables.CopyDetailsData[Id];
    if (!row || State === StageState.locked) continue;
    const mode = modeOf(row);
    if (mode === Mode.elite) chapters[mode] = Math.max(chapters[mode]!, row.secIdx);
    if (row.secId >= (tables.CopyDetailsData[stages[mode]!]?.secId ?? 0)) stages[mode] = Id;
  }
  return { chapters, stages };
}

/** The titles of the chapters of a side, by their numbers. */
export function copyTitles(mode: number): string[] {
  const titles: string[] = [];
  for (const row of allRows('CopyDetailsData')) {
    if (row.secIdx > 0 && modeOf(row) === mode) titles[row.secIdx] = titleOf(row.secIdx, chapterOf(row));
  }
  return titles;
}

export function chapterOf({ secName, secNameId }: CopyRow): string {
  return CommonData.nameOf({ Name: secName, NameId: secNameId });
}
