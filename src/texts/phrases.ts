import { type TextKey, tables } from './index';
import type { Language } from './section';

declare module '#engine' {
  interface TextKeys {
    key: TextKey;
  }
}

let table = tables.zh;

/** Makes `phrase` answer in this language from now on. */
export function selectLanguage(language: Language): void {
  table = tables[language];
}

/** The text of a key in the current language. */
export function phrase(key: TextKey): string {
  return table.get(key) ?? '';
}
