import type { TextStyle } from '../text/block';
import { phraseOf, type TextKey } from '../text/phrases';
import { TextDrawing } from '../text/text-drawing';
import type { StyledText } from '../text/typeset';

/** Shows a text in one style. Its size is right as soon as the text is set. */
export class Label extends TextDrawing {
  static override readonly copied = [...TextDrawing.copied, 'textKey', 'text'];

  private _text = '';
  private _textKey: TextKey | null = null;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = String(value);
    if (text === this._text) return;
    this._text = text;
    this.arrange();
  }

  /** Shows the text of a key of the game's text tables, now and after each change of the language. */
  get textKey(): TextKey | null {
    return this._textKey;
  }
  set textKey(key: TextKey | null) {
    this._textKey = key;
    this.showPhrase();
  }

  showPhrase(): void {
    if (this._textKey !== null) this.text = phraseOf(this._textKey) || this._text;
  }

  override onLoad(): void {
    // A layout may give both, in any order; its text is for keys without one.
    if (this.authored.includes('text')) this.showPhrase();
  }

  protected override write(style: TextStyle): readonly StyledText[] {
    return [{ text: this._text, style }];
  }
}
