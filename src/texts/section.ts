/** One text in the three languages: key, simplified Chinese, traditional Chinese, English. */
export type Row = readonly [key: string, zh: string, zhTw: string, en: string];

/** A text without a key: simplified Chinese, traditional Chinese, English. New texts are written like this. */
export type Words = readonly [zh: string, zhTw: string, en: string];

/** The language codes, in the order of the language numbers 0, 1 and 2. */
export const LANGUAGES = ['zh', 'zh-tw', 'en'] as const;
export type Language = (typeof LANGUAGES)[number];
