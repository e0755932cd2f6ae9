import { LANGUAGES, type Language } from '../src/texts/section';

/** A screen to look at. */
export interface View {
  /** Of a scene or of a panel. */
  name: string;
  language: Language | null;
  /** What opens a panel; null for `initData`. */
  method: string | null;
  values: unknown[];
}

/** From an address: `rewardedBox en initData [{"Id":10004,"Count":5}]`, with commas between several values. */
export function readView(text: string): View | null {
  const words = text.trim().split(/\s+/);
  const view = viewOf(words);
  const start = words.length - view.values.length;
  return view.name ? { ...view, values: JSON.parse(`[${words.slice(start).join(' ')}]`) } : null;
}

/** From the words of a command. Values that are no JSON are texts. */
export function viewOf([name = '', ...words]: string[]): View {
  const language = LANGUAGES.find((code) => code === words[0]) ?? null;
  const [method = null, ...values] = language ? words.slice(1) : words;
  return { name, language, method, values: values.map(readValue) };
}

function readValue(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
