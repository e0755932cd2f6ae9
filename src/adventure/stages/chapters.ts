import { CommonData } from '../../core/CommonData';
import type { ChapterListReply } from '../../core/records';
import { allRows, readList } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { CaptureEntry, ChapterReply, ChestGoods, StageEntry } from './records';
import { StageState } from './records';

/** Normal chapters end here; the elite side of a chapter has its number and `ELITE`. */
const LAST_NORMAL = 15;
const ELITE = 100;

export const Mode = { normal: 0, elite: 1 } as const;

export function modeName(mode: number): string {
  return phrase(mode === Mode.elite ? ['精英', '精英', 'Elite'] : ['普通', '普通', 'Normal']);
}

/** A chapter by its number in one of the two modes. */
export function chapterAndMode(rowid: number): { chapter: number; mode: number } {
  return { chapter: rowid % ELITE, mode: rowid > LAST_NORMAL ? Mode.elite : Mode.normal };
}

export function rowOf(chapter: number, mode: number): number {
  return chapter + ELITE * mode;
}

export function titleOf(chapter: number, name: string): string {
  const format = phrase(['第{0}章：{1}', '第{0}章：{1}', 'Chapter {0}: {1}']);
  return CommonData.replaceStr(format, chapter, name);
}

/** All chapters with what the server tells of them. */
export function readChapters({ CurSecionId, Items }: ChapterListReply): CaptureEntry[] {
  const chapters = allRows('newStageCopyData').flatMap((row): CaptureEntry[] => {
    const item = Items.find(({ SectionId }) => SectionId === row.rowid);
    return [
      {
        ...row,
        getgoods: readList<ChestGoods>(row.getgoods),
        isSel: row.rowid === CurSecionId,
        StarCount: item?.StarCount ?? 0,
        IsRed: item?.IsRed ?? false,
        IsClear: item?.IsClear ?? false,
        isOpen: item !== undefined,
        isOpenJy: false,
      },
    ];
  });
  openNext(chapters, Items);
  return chapters;
}

/** Opens what a cleared chapter leads to, if the player has the level for it. */
export function openNext(chapters: readonly CaptureEntry[], known: ChapterListReply['Items']): void {
  const level = CommonData.getPlayerInfo()?.Level ?? 0;
  const find = (id: number) => chapters.find(({ rowid }) => rowid === id);
  const isInReach = (chapter?: CaptureEntry) => chapter !== undefined && level >= chapter.Lvlimit;
  for (const { SectionId } of known) {
    const chapter = find(SectionId);
    if (!chapter?.IsClear) continue;
    const next = find(SectionId + 1);
    if (next?.Type === Mode.normal && isInReach(next)) next.isOpen = true;
    if (chapter.Type !== Mode.normal) continue;
    const isFirst = SectionId === 1;
    const isReady = isFirst || find(rowOf(SectionId - 1, Mode.elite))?.IsClear;
    if (isReady && isInReach(find(rowOf(SectionId, Mode.elite)))) chapter.isOpenJy = true;
  }
}

/** The number of the last open chapter of a mode. */
export function lastOpen(chapters: readonly CaptureEntry[], mode: number): number | undefined {
  const last = chapters.findLast(({ Type, isOpen }) => Type === mode && isOpen);
  return last && chapterAndMode(last.rowid).chapter;
}

/** The stages of a chapter by their ids, with what the server tells of them. */
export function readStages(rowid: number, { Items, ClearList }: ChapterReply): (StageEntry | undefined)[] {
  const stages: (StageEntry | undefined)[] = [];
  for (const row of allRows('newStageCopyDetailData')) {
    if (row.CapId !== rowid) continue;
    const item = Items.find(({ Id }) => Id === row.Id);
    stages[row.Id] = {
      ...row,
      StarCount: item?.StarCount ?? 0,
      BattleCount: item?.BattleCount ?? 0,
      isClear: item !== undefined && ClearList.includes(row.Id),
      State: item ? StageState.open : StageState.locked,
    };
  }
  return stages;
}
