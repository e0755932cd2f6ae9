import type { KeyValueStore } from '../host';
import { log } from '../log';
import { host } from './current-host';

/** Texts that the device keeps from run to run. Where it refuses to, the game goes on without them. */
export const store = carefully(() => host().store);

/** The same for what only this app may read. Browsers keep none of that. */
export const secrets = carefully(() => host().shell?.secrets);

function carefully(open: () => KeyValueStore | undefined): KeyValueStore {
  return {
    get: (key) => unlessRefused(key, () => open()?.get(key)) ?? null,
    set: (key, text) => unlessRefused(key, () => open()?.set(key, text)),
    remove: (key) => unlessRefused(key, () => open()?.remove(key)),
  };
}

function unlessRefused<T>(key: string, use: () => T): T | undefined {
  try {
    return use();
  } catch (error) {
    log.error(`the device refuses its store for "${key}"`, error);
    return undefined;
  }
}
