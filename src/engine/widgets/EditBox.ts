import type { TextField, TextKind } from '../host';
import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { host } from '../platform/current-host';
import type { TextAlign, TextStyle } from '../text/block';
import { phraseOf, type TextKey } from '../text/phrases';
import { TextDrawing } from '../text/text-drawing';
import { LINE_HEIGHT, type StyledText, startOf } from '../text/typeset';
import { nodesUnder } from '../touch/hits';
import type { Rect } from '../tree/geometry';
import { scenes } from '../tree/scenes';

const INSET_X = 12;
const INSET_Y = 8;
const HALF_TRANSPARENT = '80';

/** The one that the player edits. */
let edited: EditBox | null = null;

/**
 * A text that the player can change. A tap opens the system's own text field over it, where there is one; what
 * is typed there comes in through `type`. Its node needs a size.
 */
export class EditBox extends TextDrawing {
  static override readonly copied = [
    ...TextDrawing.copied,
    'text',
    'placeholderKey',
    'placeholder',
    'kind',
    'limit',
  ];

  /** What happens when the player begins to edit, has changed the text, presses return, and is done. */
  begin: Reaction<this>[] = [];
  change: Reaction<this>[] = [];
  enter: Reaction<this>[] = [];
  end: Reaction<this>[] = [];

  /** The most signs that can be typed. A text set from code may be longer. */
  limit = Number.POSITIVE_INFINITY;

  protected override _align: TextAlign = 'left';
  private _text = '';
  private _placeholder = '';
  private _placeholderKey: TextKey | null = null;
  private _kind: TextKind = 'text';
  private field: TextField | null = null;

  /** Set from code, it runs nothing. */
  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    // A server's record may lack it.
    this._text = String(value ?? '');
    this.field?.show(this._text, this.limit);
    this.arrange();
  }

  /** Shows while there is no text. */
  get placeholder(): string {
    return this._placeholder;
  }
  set placeholder(placeholder: string) {
    this._placeholder = placeholder;
    this.arrange();
  }

  /** Its placeholder is the text of this key in the game's text tables. */
  get placeholderKey(): TextKey | null {
    return this._placeholderKey;
  }
  set placeholderKey(key: TextKey | null) {
    this._placeholderKey = key;
    this.showPhrase();
  }

  override showPhrase(): void {
    const phrase = phraseOf(this._placeholderKey);
    if (phrase !== '') this.placeholder = phrase;
  }

  get kind(): TextKind {
    return this._kind;
  }
  set kind(kind: TextKind) {
    this._kind = kind;
    this.verticalAlign = kind === 'lines' ? 'top' : 'middle';
    this.arrange();
  }

  get isEdited(): boolean {
    return edited === this;
  }

  override onEnable(): void {
    this.node.on('touchEnd', this.edit, this);
    if (this.isOfAccount) this.openField();
  }

  override onDisable(): void {
    this.node.off('touchEnd', this.edit, this);
    this.leave();
    this.closeField();
  }

  override update(): void {
    this.placeField();
  }

  /** Begins as a tap on it does. */
  edit(): void {
    if (this.isEdited || !this.running) return;
    edited?.leave();
    edited = this;
    if (!this.field) this.openField();
    this.placeField();
    this.arrange();
    react(this.begin, this);
  }

  /** The player has typed, and this is the whole text now. */
  type(text: string): void {
    const typed = this.cut(text);
    if (typed !== this._text) {
      this._text = typed;
      this.arrange();
      react(this.change, this);
    }
    this.field?.show(this._text, this.limit);
  }

  pressEnter(): void {
    react(this.enter, this);
    this.leave();
  }

  /** Ends the editing. */
  leave(): void {
    if (!this.isEdited) return;
    edited = null;
    this.field?.rest();
    if (!this.isOfAccount) this.closeField();
    this.arrange();
    react(this.end, this);
  }

  /** Its field is there for as long as it shows: browsers fill in the parts of an account together. */
  private get isOfAccount(): boolean {
    return this._kind === 'account' || this.isSecret;
  }

  private get isSecret(): boolean {
    return this._kind === 'password' || this._kind === 'newPassword';
  }

  private openField(): void {
    this.field =
      host().openTextField?.({
        text: this._text,
        kind: this._kind,
        limit: this.limit,
        font: { size: this.size, bold: this.bold, italic: false },
        lineHeight: this.lineHeight || this.size * LINE_HEIGHT,
        color: this.color,
        align: this.align,
        insetX: INSET_X,
        insetY: INSET_Y,
        goesOn: this.enter.length > 0,
        onFocus: () => this.editInSight(),
        onType: (text) => this.type(text),
        onEnter: () => this.pressEnter(),
        onLeave: () => this.leave(),
      }) ?? null;
  }

  /** The player may have come to its field without a tap. What covers the box covers that, too. */
  private editInSight(): void {
    if (this.isEdited) return;
    const { x, y, width, height } = this.node.worldBox;
    const [top] = nodesUnder(scenes.running, x + width / 2, y + height / 2);
    if (top === this.node) this.edit();
    else this.field?.rest();
  }

  private closeField(): void {
    this.field?.close();
    this.field = null;
  }

  private cut(text: string): string {
    const typed = this._kind === 'number' ? text.replace(/\D/g, '') : text;
    const longest = Math.max(this.limit, this._text.length);
    // Half of a sign that takes two places is none.
    return typed.length > longest ? typed.slice(0, longest).replace(/[\ud800-\udbff]$/, '') : typed;
  }

  private placeField(): void {
    if (!this.field) return;
    const { width, height, worldBox } = this.node;
    this.field.place(worldBox.x, worldBox.y + worldBox.height, width, height, worldBox.width / width);
    if (this.isEdited) this.field.focus();
  }

  protected override get room(): Rect {
    const { x, y, width, height } = this.node.rect;
    const insetY = this._kind === 'lines' ? INSET_Y : 0;
    return { x: x + INSET_X, y: y + insetY, width: width - 2 * INSET_X, height: height - 2 * insetY };
  }

  protected override write(style: TextStyle): readonly StyledText[] {
    // The field shows it.
    if (this.field && this.isEdited) return [{ text: '', style }];
    const shown = this.isSecret ? '•'.repeat(this._text.length) : this._text;
    const text = shown || this._placeholder;
    const look = shown ? style : { ...style, color: style.color + HALF_TRANSPARENT };
    return [{ text: this._kind === 'lines' ? text : startOf(text, look, this.room.width), style: look }];
  }
}
