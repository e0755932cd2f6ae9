import { clock } from '../time/clock';
import { track } from './busy';
import { host } from './current-host';

/**
 * Seconds after which all that is on its way counts as lost where nothing of any file has come in: at first, how many more
 * each time, and at most.
 */
const [PATIENCE, MORE, LONGEST] = [30, 10, 60];

let waiting = 0;
let patience = PATIENCE;
/** How often all was called off. */
let losses = 0;
let stopWatch = (): void => {};

/**
 * Loads a file, and once more each time that a silent line has swallowed it: a browser would wait for it for ever, on one
 * of its few connections.
 */
export function bring<T>(load: () => Promise<T>): Promise<T> {
  waiting += 1;
  if (waiting === 1) watch();
  const loading = loadThroughLosses(load).finally(() => {
    waiting -= 1;
    watch();
  });
  return track(loading);
}

/** Does so for what the game can do without: when its own server is silent, nothing else is called off. */
export function bringIfPossible<T>(load: () => Promise<T>): Promise<T> {
  return track(loadThroughLosses(load));
}

async function loadThroughLosses<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    const before = losses;
    try {
      const file = await load();
      patience = PATIENCE;
      return file;
    } catch (error) {
      if (losses === before) throw error;
    }
  }
}

/** To be called for each piece of a file that comes in. */
export function goOnWaiting(): void {
  if (waiting > 0) watch();
}

/** Each file that comes in begins the wait anew. */
function watch(): void {
  stopWatch();
  if (waiting > 0) stopWatch = clock.after(patience, callOff);
}

function callOff(): void {
  losses += 1;
  // Not all files show how they come in, and on a slow line a large one takes its time. But when the line is back after a
  // long silence, the player has to wait for the end of this.
  patience = Math.min(patience + MORE, LONGEST);
  host().callOffRequests?.();
  watch();
}
