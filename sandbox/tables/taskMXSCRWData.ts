import { features } from './MainOpenData';
import { filled, keyed, type Rows, type Words, type WriteText } from './write';

const reachLevel: Words = ['冒险者达到{0}级', '冒險者達到{0}級', 'Reach level {0}'];
const repair: Words = ['用零件修复建筑', '用零件修復建築', 'Repair the building with parts'];

/** The kind of the task that leads to a feature. Each has one of its own, since each leads somewhere else. */
export function featureTask(feature: number): number {
  return 700000 + feature;
}

/** The tasks that lead to the features, numbered like these. */
export function taskMXSCRWData(text: WriteText): Rows<'taskMXSCRWData'> {
  return keyed(
    'rowid',
    features.map(({ id, level }) => ({
      rowid: id,
      dyid: featureTask(id),
      value: level || 1,
      desid: text(...(level > 0 ? filled(reachLevel, level) : repair)),
    })),
  );
}
