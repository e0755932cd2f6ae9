import type { Rows, WriteText } from './write';

export function InformationData(text: WriteText): Rows<'InformationData'> {
  return {
    1: { rowid: 1, nType: 1, nameId: text('怪兽战力', '怪獸戰力', 'Power of the monsters'), numType: 1 },
  };
}
