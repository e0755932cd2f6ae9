/*
 * Makes two rows for each chapter: one under its number, and one of Type 1 under 100 plus that
 * number, the same values that stages carry in CapId. Both share name, picture and stars; they
 * differ in the level that opens them and in their goods.
 */
import { named } from './newStageCopyDetailData';
import { chapters } from './stage-chapters';
import { keyed, type Rows, type WriteText } from './write';

/** Three for each boss. */
const starsOfChapter = 9;

export function newStageCopyData(text: WriteText): Rows<'newStageCopyData'> {
  return keyed(
    'rowid',
    chapters.flatMap(({ name }, index) => {
      const chapter = index + 1;
      // Chapters open three levels apart at first and five apart after the seventh: index 6 gives
      // 19, index 7 gives 1 + 21 + 2 = 24.
      const opens = 1 + 3 * index + 2 * Math.max(0, index - 6);
      const common = { ...named(text, name), maxstar: starsOfChapter, pic: `zj_${chapter}` };
      return [
        {
          ...common,
          rowid: chapter,
          Type: 0,
          Lvlimit: opens,
          getgoods: goods({ 10001: 50 + 10 * chapter, 10004: 2000 * chapter, 10006: 1, 20102: 2 }),
        },
        {
          ...common,
          rowid: 100 + chapter,
          Type: 1,
          Lvlimit: opens + 6,
          getgoods: goods({ 10001: 80 + 10 * chapter, 10007: 1, 10023: 10 * chapter, 20103: 1 }),
        },
      ];
    }),
  );
}

/** What waits in the star chest. */
function goods(counts: Record<number, number>): string {
  // Object.entries yields keys as strings, integers in ascending order, hence the Number.
  return JSON.stringify(Object.entries(counts).map(([id, Count]) => ({ id: Number(id), Count })));
}
