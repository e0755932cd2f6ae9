import type { Rows, WriteText } from './write';

export function NeiChengTecData(text: WriteText): Rows<'NeiChengTecData'> {
  return {
    700100: {
      rowid: 700100,
      bigtype: 1,
      index: 1,
      level: 0,
      lvlimit: 10,
      layer: 1,
      tecguide: '[]',
      teclv: 1,
      costwood: 100,
      coststone: 100,
      costcoin: 0,
      needtime: 60,
      value: 0,
      smalltype: 1,
      addce: 0,
      path: '7001',
      tecname: '光合作用',
      tecdes: '阳光产量',
      nameId: text('光合作用', '光合作用', 'Photosynthesis'),
    },
  };
}
