/*
 * Gathers the names of all kinds of tasks, each with the jump that leads to where it is done, or
 * 0. They come from the challenges, the shared task kinds, the features and the stages. All are
 * written into one object by id, so the ids of the four sources must not meet: a later row would
 * replace an earlier one.
 */
import { taskKinds } from '../task-kinds';
import { features } from './MainOpenData';
import { jumpToStage } from './SkipData';
import { chapters } from './stage-chapters';
import { featureTask } from './taskMXSCRWData';
import type { Rows, Words, WriteText } from './write';

/** The tasks that the bosses of adventures set. */
const challenges: Record<number, Words> = {
  800001: ['没有怪兽倒下', '沒有怪獸倒下', 'No monster falls'],
  800002: ['掷骰子不超过{0}次', '擲骰子不超過{0}次', 'Roll at most {0} times'],
  800003: ['掷骰子不超过{0}次', '擲骰子不超過{0}次', 'Roll at most {0} times'],
};

export function MissonBassData(text: WriteText): Rows<'MissonBassData'> {
  const rows: Rows<'MissonBassData'> = {};
  for (const [id, name] of Object.entries(challenges)) rows[id] = { nameid: text(...name), gotoid: 0 };
  for (const { id, name, goesTo } of Object.values(taskKinds)) {
    rows[id] = { nameid: text(...name), gotoid: goesTo };
  }
  for (const { id, name, way = 0 } of features)
    rows[featureTask(id)] = { nameid: text(...name), gotoid: way };
  // To win a stage is a kind of its own for each of them, numbered like the jump that leads there.
  for (const [index, { stages }] of chapters.entries()) {
    // Both loops count from 0, chapters and stages from 1.
    for (const [at, name] of stages.entries()) {
      const id = jumpToStage(index + 1, at + 1);
      rows[id] = { nameid: text(...stageTask(index + 1, at + 1, name)), gotoid: id };
    }
  }
  return rows;
}

/**
 * Chapter and place count from 1. Without a name it is looked up, which throws for a stage that
 * does not exist.
 */
export function stageTask(
  chapter: number,
  place: number,
  name: Words = chapters[chapter - 1]!.stages[place - 1]!,
): Words {
  const stage = `${chapter}-${place}`;
  return [`攻克${stage} ${name[0]}`, `攻克${stage} ${name[1]}`, `Win ${stage} ${name[2]}`];
}
