/*
 * Writes a row for each normal stage of a chapter, then an elite row for each of its bosses. Every
 * row uses its id as zrId too, the key of its enemy team, so newStageCopyZrData has to build its
 * ids with the same stageId and eliteStageId.
 */
import { eliteStageId, isBossPlace, stageId } from '../../src/adventure/stages/places';
import type { StageRow } from '../../src/core/tables/rows';
import { chapters } from './stage-chapters';
import { keyed, type Rows, type Words, type WriteText } from './write';

export function newStageCopyDetailData(text: WriteText): Rows<'newStageCopyDetailData'> {
  return keyed(
    'Id',
    chapters.flatMap(({ stages, bosses }, index) => {
      const chapter = index + 1;
      const normal = stages.map((name, at): StageRow => {
        const id = stageId(chapter, at + 1);
        // The boss is looked up at place / 3 - 1, so boss places have to be multiples of 3: place
        // 6 takes bosses[1].
        const isBoss = isBossPlace(at + 1);
        return {
          ...named(text, name),
          Id: id,
          CapId: chapter,
          Type: isBoss ? 2 : 1,
          FightCount: '',
          CostSp: isBoss ? 8 : 6,
          wp: rewards(isBoss ? fragmentOf(bosses[(at + 1) / 3 - 1]!) : 20101),
          zrId: id,
        };
      });
      const elite = bosses.map((boss, at): StageRow => {
        // An elite stage borrows the name of the normal stage at three times its own number: at =
        // 1 reads stages[5], the sixth.
        const id = eliteStageId(chapter, at + 1);
        return {
          ...named(text, stages[3 * at + 2]!),
          Id: id,
          CapId: 100 + chapter,
          Type: 2,
          FightCount: '3',
          CostSp: 12,
          wp: rewards(fragmentOf(boss), 20102),
          zrId: id,
        };
      });
      return [...normal, ...elite];
    }),
  );
}

/** What shows a name in the player's language, and what shows it where nobody knows that. */
export function named(text: WriteText, name: Words): { Name: string; NameId: number } {
  return { Name: name[0], NameId: text(...name) };
}

/** Experience and sun come with every victory. */
function rewards(...more: number[]): string {
  return JSON.stringify([10003, 10004, ...more].map((Item) => ({ Item })));
}

/**
 * For monster numbers below 100000 the last five digits of a fragment's id are that number, and
 * the test of ways to items relies on this.
 */
export function fragmentOf(monster: number): number {
  return 800000 + monster;
}
