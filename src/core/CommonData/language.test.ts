import { expect, test, vi } from 'vitest';
import { resources } from '#engine';
import { tables as phrases } from '../../texts';
import { phrase } from '../../texts/phrases';
import { whenTablesAreLoaded } from '../tables/tables';
import { initLanguageFunc, set_lg_func } from './language';

vi.spyOn(resources, 'list').mockReturnValue(['jsonconfig/globalData']);
vi.spyOn(resources, 'loadJson').mockResolvedValue({ 7: { chinese: '阳光', ft: '陽光', english: 'Sun' } });

test.each([
  { language: 0, table: phrases.zh, sun: '阳光' },
  { language: '1', table: phrases['zh-tw'], sun: '陽光' },
  { language: 2, table: phrases.en, sun: 'Sun' },
  { language: 'damaged', table: phrases.zh, sun: '阳光' },
])('texts follow the language $language', async ({ language, table, sun }) => {
  initLanguageFunc(language);
  expect(phrase('CopyGrid.Coin')).toBe(table.get('CopyGrid.Coin'));
  await whenTablesAreLoaded();
  expect(set_lg_func(7)).toBe(sun);
  expect(set_lg_func(8)).toBe('');
});
