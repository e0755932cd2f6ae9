import { host } from './current-host';
import type { PhoneShell } from './shell';

/** What the game may ask about the place it runs in. */
export const platform = {
  /** The phone app around the game; null in browsers. */
  get shell(): PhoneShell | null {
    return host().shell;
  },
  /** The address of the page that the game was opened with. */
  get address(): string {
    return host().address;
  },
  /** A browser on a phone; not the phone app. */
  get isPhoneBrowser(): boolean {
    return host().isPhoneBrowser;
  },
};
