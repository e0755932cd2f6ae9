import type { Overlay } from '../host';
import { host } from '../platform/current-host';
import { Overlaid } from './Overlaid';

/** Shows a page of the web while its node shows. */
export class WebView extends Overlaid<Overlay> {
  url = '';

  protected override open(): Overlay | null {
    return host().openFrame?.(this.url) ?? null;
  }
}
