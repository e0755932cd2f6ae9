import type { Rows, WriteText } from './write';

export function MainCityData(text: WriteText): Rows<'MainCityData'> {
  return {
    1: {
      typeid: 1,
      timeid: 1,
      level: 1,
      NameId: text('主城', '主城', 'Main city'),
      dissId: text('部落的心脏。', '部落的心臟。', 'The heart of the tribe.'),
      name: '主城',
      diss: '部落的心脏。',
      playlevel: 1,
      xzLevel: 1,
      sun: 100,
      CostWood: 100,
      CostStone: 0,
      time: 20,
      CE: 50,
      maxitem: 0,
      store: 0,
      speed: 0,
      HelpCount: 5,
      FreeTime: 30,
      CatchGL: 0,
      WorkTime: 0,
      SpeedAdd: 0,
    },
  };
}
