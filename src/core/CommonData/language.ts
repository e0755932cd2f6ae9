import { log, platform, refreshPhrases, setPhrases, type TextKey } from '#engine';
import { selectLanguage } from '../../texts/phrases';
import { LANGUAGES } from '../../texts/section';
import type { TextId, TextRow } from '../tables/rows';
import { loadTables, tables } from '../tables/tables';
import { type LanguageType, state } from './state';

const textColumns = ['chinese', 'ft', 'english'] as const satisfies readonly (keyof TextRow)[];

/** Has the game speak a language, and loads the data tables. */
export function initLanguageFunc(language: number | string | null): void {
  speak(language);
  load_allJsonConfig_func();
}

/** Takes the language as a number or as the device keeps it; what is neither counts as simplified Chinese. */
export function speak(language: number | string | null): void {
  const type = readLanguage(language);
  state._languageType = type;
  selectLanguage(LANGUAGES[type]);
  platform.speak(LANGUAGES[type]);
  refreshPhrases();
}

function readLanguage(language: number | string | null): LanguageType {
  const type = Number(language);
  return type === 1 || type === 2 ? type : 0;
}

let hasPhrases = false;

/** Says once, when the game starts, where labels find the texts of their keys. */
export function add_cc_vv(lookUp: (key: TextKey) => string): void {
  if (hasPhrases) return;
  hasPhrases = true;
  setPhrases(lookUp);
}

/** Loads the data tables anew. Who needs them waits for `whenTablesAreLoaded`. */
export function load_allJsonConfig_func(): void {
  log.info('load all json begin!');
  loadTables().then(
    () => log.info('load all json end!'),
    (error: unknown) => log.error('the data tables cannot be loaded', error),
  );
}

/** A text of the data tables, in the current language. */
export function set_lg_func(id: TextId): string {
  if (state._languageType === null) return '';
  const row = tables.globalData[id];
  if (!row) log.info('没有这个语言Id', id);
  return row?.[textColumns[state._languageType]] ?? '';
}

/** The name of something whose table has it as plain text, and perhaps in every language too. */
export function nameOf({ Name, NameId }: { Name: string; NameId?: TextId }): string {
  return (NameId && set_lg_func(NameId)) || Name;
}
