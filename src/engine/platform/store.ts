import type { KeyValueStore } from '../host';
import { log } from '../log';
import { host } from './current-host';

/** Texts that the device keeps from run to run. Where it refuses to, they last until the end of this one. */
export const store = carefully(() => host().store);

/** The same for what only this app may read. Browsers keep none of that. */
export const secrets = carefully(() => host().shell?.secrets);

function carefully(open: () => KeyValueStore | undefined): KeyValueStore {
  /** What the device has not taken over; null where it was to forget something. */
  const refused = new Map<string, string | null>();
  const write = (key: string, text: string | null): void => {
    refused.delete(key);
    try {
      if (text === null) open()?.remove(key);
      else open()?.set(key, text);
    } catch (error) {
      refused.set(key, text);
      tellOf(key, error);
    }
  };
  return {
    get(key) {
      if (refused.has(key)) return refused.get(key) ?? null;
      try {
        return open()?.get(key) ?? null;
      } catch (error) {
        tellOf(key, error);
        return null;
      }
    },
    set: write,
    remove: (key) => write(key, null),
  };
}

function tellOf(key: string, error: unknown): void {
  log.error(`the device refuses its store for "${key}"`, error);
}
