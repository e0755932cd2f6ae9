import type { KeyValueStore } from '../host';
import { log } from '../log';
import { host } from './current-host';

/** Texts that the device keeps from run to run. Where it refuses to, the game goes on without them. */
export const store: KeyValueStore = {
  get: (key) => unlessRefused(key, () => host().store.get(key)) ?? null,
  set: (key, text) => unlessRefused(key, () => host().store.set(key, text)),
  remove: (key) => unlessRefused(key, () => host().store.remove(key)),
};

function unlessRefused<T>(key: string, use: () => T): T | undefined {
  try {
    return use();
  } catch (error) {
    log.error(`the device refuses its store for "${key}"`, error);
    return undefined;
  }
}
