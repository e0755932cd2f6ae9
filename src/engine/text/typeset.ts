import { host } from '../platform/current-host';
import type { TextAlign, TextBlock, TextRun, TextStyle } from './block';

export interface StyledText {
  text: string;
  style: TextStyle;
}

export interface TextShape {
  align: TextAlign;
  /** Lines are broken to be no wider than this. */
  width: number;
  /** The height of every line; 0 means what suits its letters. */
  lineHeight: number;
}

/** The usual height of a line, as a part of its letters' size. */
export const LINE_HEIGHT = 1.25;
/** How far letters reach above and below the line that they stand on, as parts of their size. */
const ABOVE = 0.88;
const BELOW = 0.12;
const SMALLEST_SCALE = 0.4;
const ROOM_BEFORE = { left: 0, center: 0.5, right: 1 };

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

function setLines(texts: readonly StyledText[], shape: TextShape, lines: readonly Piece[][]): TextBlock {
  const width = Math.ceil(Math.max(...lines.map(widthOf)));
  const runs: TextRun[] = [];
  let height = 0;
  for (const line of lines) {
    const size = Math.max(...line.map(({ style }) => style.size));
    const lineHeight = shape.lineHeight || size * LINE_HEIGHT;
    const baseline = height + (lineHeight + (ABOVE - BELOW) * size) / 2;
    let x = (width - widthOf(line)) * ROOM_BEFORE[shape.align];
    for (const { text, style, width } of line) {
      if (text !== '') runs.push({ text, x, baseline, width, style });
      x += width;
    }
    height += lineHeight;
  }
  return {
    width,
    height,
    margin: marginOf(texts),
    runs,
    // Only those who paint it ask for it.
    get key() {
      return JSON.stringify([texts, shape]);
    },
  };
}

function marginOf(texts: readonly StyledText[]): number {
  const reaches = texts.map(({ style }) => style.size / 4 + (style.outlineColor ? style.outlineWidth : 0));
  return Math.ceil(Math.max(...reaches));
}

// Lines

interface Piece extends StyledText {
  width: number;
}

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

function breakLines(texts: readonly StyledText[], width: number, wholeWords: boolean): Piece[][] {
  return paragraphs(texts).flatMap((paragraph) =>
    widthOf(paragraph) <= width ? [paragraph] : breakParagraph(paragraph, width, wholeWords),
  );
}

function paragraphs(texts: readonly StyledText[]): Piece[][] {
  const found: Piece[][] = [[]];
  for (const { text, style } of texts) {
    for (const [index, line] of text.split('\n').entries()) {
      if (index > 0) found.push([]);
      found.at(-1)!.push(measured(line, style));
    }
  }
  return found;
}

function breakParagraph(paragraph: readonly Piece[], width: number, wholeWords: boolean): Piece[][] {
  let words = part(paragraph, mayPart);
  if (!wholeWords) words = words.flatMap((word) => (widthOf(word) > width ? part(word, () => true) : [word]));
  const lines: Piece[][] = [];
  let room = 0;
  for (const word of words) {
    const wordWidth = widthOf(word);
    // Blanks hang over the edge; they never begin a line.
    if (lines.length === 0 || (wordWidth > room && !isBlank(word[0]!.text.charAt(0)))) {
      lines.push([]);
      room = width;
    }
    for (const piece of word) append(lines.at(-1)!, piece);
    room -= wordWidth;
  }
  return lines.map(withoutEnd);
}

/** Parts a text wherever two signs may be parted. A word can have several styles. */
function part(texts: readonly StyledText[], mayPart: (before: string, after: string) => boolean): Piece[][] {
  const words: Piece[][] = [];
  let last = '';
  for (const { text, style } of texts) {
    let run = '';
    const endRun = (): void => {
      if (run !== '') words.at(-1)!.push(measured(run, style));
      run = '';
    };
    for (const sign of text) {
      if (last === '' || mayPart(last, sign)) {
        endRun();
        words.push([]);
      }
      run += sign;
      last = sign;
    }
    endRun();
  }
  return words;
}

/** Words of one style in one line are one piece. */
function append(line: Piece[], { text, style, width }: Piece): void {
  const last = line.at(-1);
  if (last?.style === style) {
    last.text += text;
    last.width += width;
  } else line.push({ text, style, width });
}

/** A broken line loses the blanks at its end. */
function withoutEnd(line: Piece[]): Piece[] {
  const { text, style } = line.at(-1)!;
  return [...line.slice(0, -1), measured(text.trimEnd(), style)];
}

// Widths

/** As much of a text as has room in a width. */
export function startOf(text: string, style: TextStyle, width: number): string {
  let end = 0;
  let left = width;
  for (const sign of text) {
    left -= measure(sign, style);
    if (left < 0) break;
    end += sign.length;
  }
  return text.slice(0, end);
}

function widthOf(line: readonly Piece[]): number {
  let width = 0;
  for (const piece of line) width += piece.width;
  return width;
}

function measured(text: string, style: TextStyle): Piece {
  return { text, style, width: measure(text, style) };
}

/** Digits, blanks and Chinese signs have the same width wherever they stand, all others only together. */
const UNITS = /[\d \u2e80-\ud7ff\uf900-\uffef]|[^\d \u2e80-\ud7ff\uf900-\uffef]+/g;
const MOST_UNITS = 5000;

/** The widths of units by font: asking the system is slow, and the same signs return again and again. */
const known = new Map<string, Map<string, number>>();

function measure(text: string, { size, bold, italic }: TextStyle): number {
  const font = `${size} ${bold} ${italic}`;
  let widths = known.get(font);
  if (!widths || widths.size > MOST_UNITS) {
    widths = new Map();
    known.set(font, widths);
  }
  let sum = 0;
  for (const unit of text.match(UNITS) ?? []) {
    let width = widths.get(unit);
    if (width === undefined) {
      width = host().measureText(unit, { size, bold, italic });
      widths.set(unit, width);
    }
    sum += width;
  }
  return sum;
}
