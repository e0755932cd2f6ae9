import { type TextKey, tables } from './index';
import { LANGUAGES, type Language, type Words } from './section';

declare module '#engine' {
  interface TextKeys {
    key: TextKey | Words;
  }
}

let current: Language = 'zh';

/** Makes `phrase` answer in this language from now on. */
export function selectLanguage(language: Language): void {
  current = language;
}

/**
 * A text in the current language: that of a key, or the right one of three that stand where they are needed,
 * `phrase(['已领取', '已領取', 'Claimed'])`. Layouts take both as a `textKey`.
 */
export function phrase(text: TextKey | Words): string {
  if (typeof text === 'string') return tables[current].get(text) ?? '';
  return text[LANGUAGES.indexOf(current)] ?? '';
}
