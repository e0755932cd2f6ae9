import type { TextStyle } from '../text/block';
import { readMarkup } from '../text/markup';
import type { StyledText } from '../text/typeset';
import { Label } from './Label';

/**
 * A label whose text can change its style on the way: `<color=#ff0000>`, `<size=20>`, `<b>`; see `readMarkup`.
 * What players have written goes through `harmless` before it is put in.
 */
export class RichText extends Label {
  protected override write(style: TextStyle): readonly StyledText[] {
    return readMarkup(this.text, style);
  }
}
