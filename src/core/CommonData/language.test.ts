/*
 * Checks that one call to initLanguageFunc switches the spoken language, the phrases and the texts
 * from the tables together. Resources are mocked, so the single table globalData has one row, 7,
 * with a column for each language.
 */
import { expect, test, vi } from 'vitest';
import { platform, resources } from '#engine';
import { tables as phrases } from '../../texts';
import { phrase } from '../../texts/phrases';
import { whenTablesAreLoaded } from '../tables/tables';
import { initLanguageFunc, set_lg_func } from './language';

vi.spyOn(resources, 'list').mockReturnValue(['jsonconfig/globalData']);
vi.spyOn(resources, 'loadJson').mockResolvedValue({ 7: { chinese: '阳光', ft: '陽光', english: 'Sun' } });
const speak = vi.spyOn(platform, 'speak').mockReturnValue();

// The language may come as a number or as text, as in '1'; what cannot be read as one falls back
// to Chinese.
test.each([
  { language: 0, tag: 'zh', table: phrases.zh, sun: '阳光' },
  { language: '1', tag: 'zh-tw', table: phrases['zh-tw'], sun: '陽光' },
  { language: 2, tag: 'en', table: phrases.en, sun: 'Sun' },
  { language: 'damaged', tag: 'zh', table: phrases.zh, sun: '阳光' },
])('texts follow the language $language', async ({ language, tag, table, sun }) => {
  initLanguageFunc(language);
  expect(speak).toHaveBeenLastCalledWith(tag);
  expect(phrase('CopyGrid.Coin')).toBe(table.get('CopyGrid.Coin'));
  // Phrases are there at once, but table texts load after the switch and must be awaited.
  await whenTablesAreLoaded();
  expect(set_lg_func(7)).toBe(sun);
  // An id without a row gives an empty text.
  expect(set_lg_func(8)).toBe('');
});
