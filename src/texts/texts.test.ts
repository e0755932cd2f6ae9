import { afterEach, expect, it } from 'vitest';
import { sections } from './index';
import { phrase, selectLanguage } from './phrases';
import type { Row } from './section';

const texts = Object.entries<readonly Row[]>(sections).flatMap(([section, rows]) =>
  rows.map(([key, ...languages]) => ({ key: `${section}.${key}`, languages })),
);

/** The keys of the texts for which `form` gives something else in one language than in another. */
function differing(form: (text: string) => string): string[] {
  return texts.filter(({ languages }) => new Set(languages.map(form)).size > 1).map(({ key }) => key);
}

afterEach(() => selectLanguage('zh'));

it('holds every text once, and no more: new screens bring their words without a key', () => {
  const keys = texts.map(({ key }) => key);
  expect(Object.keys(sections)).toHaveLength(28);
  expect(keys).toHaveLength(1428);
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});

it('leaves a text out in all three languages or in none', () => {
  expect(differing((text) => String(text === ''))).toEqual([]);
  const empty = texts.filter(({ languages }) => languages[0] === '').map(({ key }) => key);
  expect(empty).toEqual(['petWorkScene.ts5', 'GoodFirends.', 'RankingScene.']);
});

it('keeps placeholders, tags and brackets in every language', () => {
  const tag = /<[^<>]*>/g;
  const placeholders = (text: string) => (text.match(/\{\d\}|%s/g) ?? []).sort().join();
  const tags = (text: string) => (text.match(tag) ?? []).join('');
  const brackets = (text: string) =>
    (
      text
        .normalize('NFKC')
        .replace(tag, '')
        .match(/[[\]()【】]/g) ?? []
    ).join('');

  expect(differing(placeholders)).toEqual([]);
  expect(differing(tags)).toEqual([]);
  expect(differing(brackets)).toEqual([]);
});

it('begins a text with a blank that stays, except in simplified Chinese', () => {
  const blanks = ['Home_tribal_scene.nc', 'arena.jj2'];
  const indented = texts.filter(({ languages }) => languages[0].startsWith(' '));
  expect(indented.map(({ key }) => key)).toEqual(blanks);
  for (const { languages } of indented) {
    expect(languages.slice(1).map((text) => text[0])).toEqual(['\u00a0', '\u00a0']);
  }
});

it('answers in simplified Chinese until another language is selected', () => {
  expect(phrase('LogRegister.ts5')).toBe('账号不能为空');
  selectLanguage('zh-tw');
  expect(phrase('LogRegister.ts5')).toBe('帳號不能為空');
  selectLanguage('en');
  expect(phrase('ChatRoom.ts25')).toBe('{0} level');
  expect(phrase(['已领取', '已領取', 'Claimed'])).toBe('Claimed');
});
