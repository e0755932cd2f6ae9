import type { TextStyle } from './block';
import type { StyledText } from './typeset';

/** Stands behind a "<" that begins no tag. It has no width of its own and is not drawn. */
const NO_TAG = '\u2063';

const TAG = /<\s*(\/?)\s*([a-z]+)([^<>]*)>/gi;

type Change = Partial<TextStyle>;

/** What each tag changes, given what stands behind its name. */
const CHANGES = new Map<string, (value: string) => Change>([
  ['color', (value) => colored(value, (color) => ({ color }))],
  ['outline', outlined],
  ['size', sized],
  ['b', () => ({ bold: true })],
  ['i', () => ({ italic: true })],
]);

const SHORT_NAMES = new Map([
  ['c', 'color'],
  ['o', 'outline'],
]);

/** Red and green, which texts use most, go with the game's pictures. */
const COLORS = new Map([
  ['white', '#ffffff'],
  ['black', '#000000'],
  ['gray', '#808080'],
  ['red', '#f0563f'],
  ['orange', '#ffa500'],
  ['yellow', '#ffff00'],
  ['green', '#84d63c'],
  ['cyan', '#00ffff'],
  ['blue', '#0000ff'],
  ['purple', '#a020f0'],
  ['pink', '#ff69b4'],
]);

/** An unknown colour changes nothing. */
function colored(value: string, change: (color: string) => Change): Change {
  const word = value.replace(/^[\s="'#]+/, '').toLowerCase();
  const [hex] = /^([0-9a-f]{6}|[0-9a-f]{3})/.exec(word) ?? [];
  const [name = ''] = /^[a-z]+/.exec(word) ?? [];
  const color = hex ? `#${hex}` : COLORS.get(name);
  return color ? change(color) : {};
}

function outlined(value: string): Change {
  const color = colored(value.replace(/^\s*color/i, ''), (outlineColor) => ({ outlineColor }));
  const [, width] = /width\D*(\d+)/i.exec(value) ?? [];
  return width ? { ...color, outlineWidth: Number(width) } : color;
}

function sized(value: string): Change {
  const size = Number(/\d+/.exec(value)?.[0]);
  return size > 0 ? { size } : {};
}

/** Makes what a player has written safe to be put into a rich text: it shows as it stands there. */
export function harmless(text: string): string {
  // A server's record may lack it.
  return String(text ?? '').replaceAll('<', `<${NO_TAG}`);
}

/**
 * Reads a rich text. It knows `<color=#ff0000>`, `<size=20>`, `<outline color=#000000 width=2>`, `<b>`, `<i>`
 * and `<br/>`. A closing tag ends the last open one of its name, whatever else was opened since; one that is
 * never closed holds to the end. What is no such tag is text.
 */
export function readMarkup(markup: string, plain: TextStyle): StyledText[] {
  const texts: StyledText[] = [];
  const open: { name: string; change: Change }[] = [];
  let style = plain;
  let end = 0;
  const add = (text: string): void => {
    if (text !== '') texts.push({ text: text.replaceAll(`<${NO_TAG}`, '<'), style });
  };
  for (const tag of markup.matchAll(TAG)) {
    const [whole, slash, written = '', value = ''] = tag;
    const name = SHORT_NAMES.get(written.toLowerCase()) ?? written.toLowerCase();
    const change = CHANGES.get(name);
    if (!change && name !== 'br') continue;
    add(markup.slice(end, tag.index));
    end = tag.index + whole.length;
    if (!change) add('\n');
    else if (!slash) open.push({ name, change: change(value) });
    else {
      const last = open.findLastIndex((one) => one.name === name);
      if (last >= 0) open.splice(last, 1);
    }
    style = Object.assign({}, plain, ...open.map((one) => one.change));
  }
  add(markup.slice(end));
  return texts.length > 0 ? texts : [{ text: '', style }];
}
