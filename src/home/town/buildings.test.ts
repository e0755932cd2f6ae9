import { expect, test } from 'vitest';
import { state } from '../../core/CommonData/state';
import type { BuildingInfo } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { techRow } from '../research/techs';
import { buildingEntries } from './buildings';

test('buildings come with what their levels bring, those to come with name and opening alone', () => {
  const camp = { typeid: 4, timeid: 1, NameId: 0, playlevel: 2, xzLevel: 5, sun: 10, time: 60, speed: 30 };
  state._languageType = 0;
  Object.assign(tables, {
    globalData: [{ chinese: '训练营', ft: '', english: '' }],
    MainCityData: {
      11: { ...camp, timeid: 2, level: 3 },
      12: { ...camp, level: 1, maxitem: 1, store: 100 },
      13: { ...camp, level: 3, maxitem: 2, store: 300 },
    },
  });
  const home = (...Items: BuildingInfo['Items']) => buildingEntries({ Items, Stage: 1 } as BuildingInfo);
  expect(home({ Id: 4, Level: 3 }, { Id: 4, Level: 9 })).toEqual([
    {
      id: 4,
      name: '训练营',
      level: 3,
      stage: 1,
      limitLevel: 2,
      xzLevel: 5,
      type: 4,
      sun: 10,
      time: 60,
      maxitem: 2,
      store: 300,
      biaoNum: 13,
      speed: 30,
    },
  ]);
  expect(home({ Id: 4, Level: 0 }, { Id: 5, Level: 0 })).toEqual([
    { id: 4, stage: 1, level: 0, xzLevel: 5, name: '训练营' },
    { id: 5, stage: 1, level: 0 },
  ]);
});

test('techs are found by value, also where a table holds numbers as text', () => {
  const row = { rowid: '700101', bigtype: '1', index: '1', level: '1', value: '', addce: undefined };
  Object.assign(tables, { NeiChengTecData: { 700101: row } });
  expect(techRow(1, 1, 1)).toMatchObject({ rowid: 700101, value: 0, addce: 0 });
  // A language switch brings the tables anew.
  Object.assign(tables, { NeiChengTecData: { 700101: { ...row, value: '20' } } });
  expect(techRow(1, 1, 1)).toMatchObject({ value: 20 });
  expect(techRow(2, 1, 1)).toBeUndefined();
});
