import type { KeyValueStore } from '../host';
import { log } from '../log';
import { host } from './current-host';

/** Texts that the device keeps from run to run. Where it refuses to, the game goes on without them. */
export const store: KeyValueStore = {
  get: (key) => host().store.get(key),
  set(key, text) {
    try {
      host().store.set(key, text);
    } catch (error) {
      log.error(`the device does not keep "${key}"`, error);
    }
  },
  remove: (key) => host().store.remove(key),
};
