import { host } from '../platform/current-host';
import type { TextBlock, TextRun, TextStyle } from './block';

export interface StyledText {
  text: string;
  style: TextStyle;
}

export interface TextShape {
  align: 'left' | 'center' | 'right';
  /** Lines are broken to be no wider than this. */
  width: number;
  /** The height of every line; 0 means what suits its letters. */
  lineHeight: number;
}

/** How far letters reach above and below the line that they stand on, as parts of their size. */
const ABOVE = 0.88;
const BELOW = 0.12;
const LINE_HEIGHT = 1.25;
const SMALLEST_SCALE = 0.4;

/** Gives every word its place. There must be one text at least, be it empty. */
export function typeset(texts: readonly StyledText[], shape: TextShape): TextBlock {
  return setLines(texts, shape, breakLines(texts, shape.width, false));
}

/** Like `typeset`, with letters as much smaller as it takes to keep to a height too, and words whole. */
export function typesetInto(texts: readonly StyledText[], shape: TextShape, height: number): TextBlock {
  for (let scale = 1; scale > SMALLEST_SCALE; scale *= 0.93) {
    const smaller = scaled(texts, scale);
    const block = setLines(smaller, scaledShape(shape, scale), breakLines(smaller, shape.width, true));
    if (block.width <= Math.ceil(shape.width) && letterHeight(block) <= height) return block;
  }
  return typeset(scaled(texts, SMALLEST_SCALE), scaledShape(shape, SMALLEST_SCALE));
}

function scaled(texts: readonly StyledText[], scale: number): readonly StyledText[] {
  return texts.map(({ text, style }) => ({ text, style: { ...style, size: style.size * scale } }));
}

function scaledShape(shape: TextShape, scale: number): TextShape {
  return { ...shape, lineHeight: shape.lineHeight * scale };
}

/** From the top of the first line's letters to the foot of the last line's. */
function letterHeight({ runs }: TextBlock): number {
  const first = runs[0];
  const last = runs.at(-1);
  if (!first || !last) return 0;
  return last.baseline + BELOW * last.style.size - (first.baseline - ABOVE * first.style.size);
}

function setLines(texts: readonly StyledText[], shape: TextShape, lines: readonly StyledText[][]): TextBlock {
  const widths = lines.map(widthOf);
  const width = Math.ceil(Math.max(...widths));
  const room = { left: 0, center: 0.5, right: 1 }[shape.align];
  const runs: TextRun[] = [];
  let height = 0;
  for (const [index, line] of lines.entries()) {
    const size = Math.max(...line.map(({ style }) => style.size));
    const lineHeight = shape.lineHeight || size * LINE_HEIGHT;
    const baseline = height + (lineHeight + (ABOVE - BELOW) * size) / 2;
    let x = (width - widths[index]!) * room;
    for (const { text, style } of line) {
      if (text === '') continue;
      const run = { text, x, baseline, width: measure(text, style), style };
      runs.push(run);
      x += run.width;
    }
    height += lineHeight;
  }
  return { key: JSON.stringify([texts, shape]), width, height, margin: marginOf(texts), runs };
}

function marginOf(texts: readonly StyledText[]): number {
  const reaches = texts.map(({ style }) => style.size / 4 + (style.outlineColor ? style.outlineWidth : 0));
  return Math.ceil(Math.max(...reaches));
}

// Lines

/** Signs that never begin a line, and those that never end one. */
const CLOSING = new Set('，。、；：？！）】》〉」』”’…～·％,.;:?!)]}%');
const OPENING = new Set('（【《〈「『“‘([{');

/** Chinese signs and those of their kind, which can be parted anywhere. */
const isWide = (sign: string): boolean => sign > '\u2e80';
const isBlank = (sign: string): boolean => sign === ' ' || sign === '\u3000';

function mayPart(before: string, after: string): boolean {
  if (isBlank(before) || isBlank(after)) return isBlank(before) !== isBlank(after);
  return (isWide(before) || isWide(after)) && !CLOSING.has(after) && !OPENING.has(before);
}

/** What stays together in a line; its parts can have several styles. */
type Word = StyledText[];

function breakLines(texts: readonly StyledText[], width: number, wholeWords: boolean): Word[] {
  return paragraphs(texts).flatMap((paragraph) =>
    widthOf(paragraph) <= width ? [paragraph] : breakParagraph(paragraph, width, wholeWords),
  );
}

function paragraphs(texts: readonly StyledText[]): StyledText[][] {
  const found: StyledText[][] = [[]];
  for (const { text, style } of texts) {
    for (const [index, part] of text.split('\n').entries()) {
      if (index > 0) found.push([]);
      found.at(-1)!.push({ text: part, style });
    }
  }
  return found;
}

function breakParagraph(
  paragraph: readonly StyledText[],
  width: number,
  wholeWords: boolean,
): StyledText[][] {
  let words = part(paragraph, mayPart);
  if (!wholeWords) words = words.flatMap((word) => (widthOf(word) > width ? part(word, () => true) : [word]));
  const lines: Word[] = [];
  let room = 0;
  for (const word of words) {
    const wordWidth = widthOf(word);
    const blank = isBlank(word[0]!.text.charAt(0));
    // Blanks hang over the edge; they never begin a line.
    if (lines.length === 0 || (wordWidth > room && !blank)) {
      lines.push([]);
      room = width;
    }
    for (const { text, style } of word) append(lines.at(-1)!, text, style);
    room -= wordWidth;
  }
  return lines.map(withoutEnd);
}

function part(texts: readonly StyledText[], mayPart: (before: string, after: string) => boolean): Word[] {
  const words: Word[] = [];
  let last = '';
  for (const { text, style } of texts) {
    for (const sign of text) {
      if (words.length === 0 || mayPart(last, sign)) words.push([]);
      append(words.at(-1)!, sign, style);
      last = sign;
    }
  }
  return words;
}

function append(line: StyledText[], text: string, style: TextStyle): void {
  const last = line.at(-1);
  if (last?.style === style) last.text += text;
  else line.push({ text, style });
}

/** A broken line loses the blanks at its end. */
function withoutEnd(line: StyledText[]): StyledText[] {
  const { text, style } = line.at(-1)!;
  return [...line.slice(0, -1), { text: text.trimEnd(), style }];
}

// Widths

const MOST_WIDTHS = 10_000;
const widths = new Map<string, number>();

function widthOf(texts: readonly StyledText[]): number {
  return texts.reduce((width, { text, style }) => width + measure(text, style), 0);
}

/** Measuring is the dear part of it all, and the same signs return again and again. */
function measure(text: string, style: TextStyle): number {
  const { size, bold, italic } = style;
  const key = `${size} ${bold} ${italic} ${text}`;
  let width = widths.get(key);
  if (width === undefined) {
    if (widths.size >= MOST_WIDTHS) widths.clear();
    width = text === '' ? 0 : host().measureText(text, { size, bold, italic });
    widths.set(key, width);
  }
  return width;
}
