import { scenes } from '../tree/scenes';
import type { EditBox } from '../widgets/EditBox';
import type { Label } from '../widgets/Label';

/**
 * What the game's text keys are. The game says it once, and from then on a wrong key in a layout is a compile
 * error: `declare module '#engine' { interface TextKeys { key: 'shop.title' | 'shop.close' } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the game fills it
export interface TextKeys {}

export type TextKey = TextKeys extends { key: infer Key extends string } ? Key : string;

let lookUp: (key: TextKey) => string = () => '';

/** Where labels find the text of their key. An empty answer leaves a label the text it has. */
export function setPhrases(lookup: (key: TextKey) => string): void {
  lookUp = lookup;
}

export function phraseOf(key: TextKey): string {
  return lookUp(key);
}

/** Has all labels and edit boxes of the running scene show the text of their key anew, after the language has changed. */
export function refreshPhrases(): void {
  for (const box of scenes.running.getAllBelow<EditBox>('EditBox')) box.showPhrase();
  for (const label of scenes.running.getAllBelow<Label>('Label')) label.showPhrase();
}
