import { scenes } from '../tree/scenes';
import type { TextDrawing } from './text-drawing';

/**
 * What the game's text keys are. The game says it once, and from then on a wrong key in a layout is a compile
 * error; it can be anything that tells a text, such as its words in all languages: `declare module '#engine' { interface TextKeys { key: 'shop.title' | 'shop.close' } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the game fills it
export interface TextKeys {}

export type TextKey = TextKeys extends { key: infer Key } ? Key : string;

let lookUp: (key: TextKey) => string = () => '';

/** Where labels find the text of their key. An empty answer leaves a label the text it has. */
export function setPhrases(lookup: (key: TextKey) => string): void {
  lookUp = lookup;
}

/** The text of a key, as far as there is one. */
export function phraseOf(key: TextKey | null): string {
  return key === null ? '' : lookUp(key);
}

/** Has all labels and edit boxes of the running scene show the text of their key anew, after the language has changed. */
export function refreshPhrases(): void {
  for (const text of scenes.running.getAllBelow<TextDrawing>('TextDrawing')) text.showPhrase();
}
