import type { TextStyle } from '../text/block';
import { phraseOf, type TextKey } from '../text/phrases';
import { TextDrawing } from '../text/text-drawing';
import type { StyledText } from '../text/typeset';

/** Shows a text in one style. Its size is right as soon as the text is set. */
export class Label extends TextDrawing {
  static override readonly copied = [...TextDrawing.copied, 'textKey', 'text'];

  private _text = '';
  private _textKey: TextKey | null = null;
  private hasOwnText = false;

  /** Set from code, it takes the place of the key's text for good. */
  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    // A server's record may lack it.
    const text = String(value ?? '');
    const isLayoutsOwn = this.isLayoutsOwn();
    if (text === this._text || (isLayoutsOwn && phraseOf(this._textKey) !== '')) return;
    if (!isLayoutsOwn) this._textKey = null;
    this.show(text);
  }

  /** Shows the text of this key in the game's text tables, now and after each change of the language. */
  get textKey(): TextKey | null {
    return this._textKey;
  }
  set textKey(key: TextKey | null) {
    this._textKey = key;
    this.showPhrase();
  }

  override showPhrase(): void {
    const phrase = phraseOf(this._textKey);
    if (phrase !== '') this.show(phrase);
  }

  /** A layout may give a key and a text, in any order. Its text is the first to be set, and is for keys without one. */
  private isLayoutsOwn(): boolean {
    if (this.hasOwnText) return false;
    this.hasOwnText = true;
    return this.authored.includes('text');
  }

  private show(text: string): void {
    if (text === this._text) return;
    this._text = text;
    this.arrange();
  }

  protected override write(style: TextStyle): readonly StyledText[] {
    return [{ text: this._text, style }];
  }
}
