import { afterAll, expect, test } from 'vitest';
import { tables } from '../../core/tables/tables';
import { gradesOf } from './grades';

const row = (type: number, value: number | string) => ({
  type,
  attack: value,
  hp: value,
  wulify: value,
  mofafy: value,
});
const kept = tables.AttrRatingsData;
tables.AttrRatingsData = [undefined, row(3, 100), row(2, '100-199'), row(1, 200), row(1, 300)];
afterAll(() => {
  tables.AttrRatingsData = kept;
});

test('the last row that fits gives the grade', () => {
  expect(gradesOf({ attack: 99, hp: 199, wulify: 200, mofafy: 300 })).toEqual([1, 2, 3, 4]);
  expect(gradesOf({ attack: 199.5, hp: 1, wulify: 1, mofafy: 1 })[0]).toBe(0);
});

test('some boxes count the bound to the lowest grade', () => {
  tables.AttrRatingsData = [undefined, row(3, 100)];
  const values = { attack: 100, hp: 99, wulify: 100, mofafy: 101 };
  expect(gradesOf(values)).toEqual([0, 1, 0, 0]);
  expect(gradesOf(values, true)).toEqual([1, 1, 1, 0]);
});
