import { Drawing } from '../render/drawing';
import type { Point, Rect } from '../tree/geometry';
import type { TextAlign, TextBlock, TextStyle } from './block';
import { PLAIN } from './font';
import { type StyledText, typeset, typesetInto } from './typeset';

const PARTS = { left: 0, top: 0, center: 0.5, middle: 0.5, right: 1, bottom: 1 } as const;

/**
 * A component that shows words in its node. One painter draws them all: it puts `block` at `corner`.
 *
 * The node takes the text's size, as far as its own was not given. Where the width was given, the text is
 * broken into lines of it; where the height was given too, letters get as small as it takes to fit.
 */
export abstract class TextDrawing extends Drawing {
  static readonly copied: readonly string[] = [
    'size',
    'bold',
    'color',
    'outlineColor',
    'outlineWidth',
    'align',
    'verticalAlign',
    'lineHeight',
    'maxWidth',
  ];

  /** What it shows now; null shows nothing. */
  block: TextBlock | null = null;

  private readonly style: TextStyle = { ...PLAIN };
  protected _align: TextAlign = 'center';
  protected _verticalAlign: 'top' | 'middle' | 'bottom' = 'middle';
  private _lineHeight = 0;
  private _maxWidth = 0;
  /** While its own text changes the size of its node. */
  private fitting = false;

  /** The words in their styles, given the style of all that says nothing else. There must be one text at least. */
  protected abstract write(style: TextStyle): readonly StyledText[];

  /** Takes the text of its key from the game's text tables. A key without a text leaves what is there. */
  abstract showPhrase(): void;

  /** The words that the player reads. */
  get words(): string {
    return this.write(this.style)
      .map(({ text }) => text)
      .join('');
  }

  get size(): number {
    return this.style.size;
  }
  set size(size: number) {
    this.restyle('size', size);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(bold: boolean) {
    this.restyle('bold', bold);
  }

  /** The colour of the words; the node's own colour tints them with their outlines. */
  get color(): string {
    return this.style.color;
  }
  set color(color: string) {
    this.restyle('color', color);
  }

  /** "" means none. */
  get outlineColor(): string {
    return this.style.outlineColor;
  }
  set outlineColor(outlineColor: string) {
    this.restyle('outlineColor', outlineColor);
  }

  get outlineWidth(): number {
    return this.style.outlineWidth;
  }
  set outlineWidth(outlineWidth: number) {
    this.restyle('outlineWidth', outlineWidth);
  }

  /** How lines stand to each other, and in the width of their node. */
  get align(): TextAlign {
    return this._align;
  }
  set align(align: TextAlign) {
    if (align === this._align) return;
    this._align = align;
    this.arrange();
  }

  get verticalAlign(): 'top' | 'middle' | 'bottom' {
    return this._verticalAlign;
  }
  set verticalAlign(align: 'top' | 'middle' | 'bottom') {
    this._verticalAlign = align;
    this.redraw();
  }

  /** The height of every line; 0 means what suits its letters. */
  get lineHeight(): number {
    return this._lineHeight;
  }
  set lineHeight(height: number) {
    if (height === this._lineHeight) return;
    this._lineHeight = height;
    this.arrange();
  }

  /** Where the node takes the text's width: how wide it may get before the text is broken. 0 means any. */
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(width: number) {
    if (width === this._maxWidth) return;
    this._maxWidth = width;
    this.arrange();
  }

  /** Where the block's upper-left corner lies, measured from the node's anchor, with y pointing down. */
  get corner(): Point {
    const { room, block, align, verticalAlign } = this;
    return {
      x: room.x + (room.width - (block?.width ?? 0)) * PARTS[align],
      y: (room.height - (block?.height ?? 0)) * PARTS[verticalAlign] - room.y - room.height,
    };
  }

  /** The part of the node that the words can take, measured from its anchor. */
  protected get room(): Rect {
    return this.node.rect;
  }

  override onResize(): void {
    if (this.node.widthFixed && !this.fitting) this.arrange();
  }

  private restyle<Name extends keyof TextStyle>(name: Name, value: TextStyle[Name]): void {
    if (value === this.style[name]) return;
    this.style[name] = value;
    this.arrange();
  }

  /** Lays its words out anew. Without any, it takes no room. */
  protected arrange(): void {
    const texts = this.write({ ...this.style });
    this.block = texts.some(({ text }) => text !== '') ? this.layOut(texts) : null;
    this.fitting = true;
    this.node.fit(this.block?.width ?? 0, this.block?.height ?? 0);
    this.fitting = false;
    this.redraw();
  }

  private layOut(texts: readonly StyledText[]): TextBlock {
    const { node, room, align, lineHeight, maxWidth } = this;
    const width = (node.widthFixed ? room.width : maxWidth) || Number.POSITIVE_INFINITY;
    const shape = { align, lineHeight, width };
    const isBox = node.widthFixed && node.heightFixed && room.height > 0;
    return isBox ? typesetInto(texts, shape, room.height) : typeset(texts, shape);
  }
}
