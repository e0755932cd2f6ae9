import { step } from '../frame';
import type { Host } from '../host';
import { logTo } from '../log';
import { setForeground } from '../platform/foreground';
import { reportScriptError } from '../platform/script-errors';
import { fitRenderer, openRenderer } from '../render/renderer';
import { scenes } from '../tree/scenes';
import { bringLetters } from './letters';
import { hasGraphics, showNoGraphics } from './no-graphics';
import { pageHost } from './page-host';
import { listenToKeys, listenToTouches } from './touches';

/** After a longer pause the game goes on where it was, instead of leaping. */
const LONGEST_STEP = 0.1;

/** For how many milliseconds the page does not begin anew once more because of the same part of the program. */
const LONG_ENOUGH = 300_000;

/** Milliseconds in which a player who waits for a part of the program does nothing else. */
const SOON = 10_000;

/** Runs a game that fills the page. */
export async function openPage(start: (host: Host) => Promise<void>): Promise<void> {
  logTo(console);
  const frame = document.body.appendChild(document.createElement('main'));
  if (!hasGraphics()) {
    showNoGraphics(frame);
    return;
  }
  const drawing = openRenderer(frame);
  addEventListener('resize', fitRenderer);
  addEventListener('error', ({ filename, lineno, message }) => reportScriptError(filename, lineno, message));
  addEventListener('vite:preloadError', renewPage);
  document.addEventListener('visibilitychange', () => setForeground(!document.hidden));
  listenToTouches(frame);
  listenToKeys();
  runFrames();
  await bringLetters();
  await Promise.all([drawing, start({ ...pageHost(), callOffRequests: () => stop() })]);
}

/** What the build has said of parts of the program that could not be fetched. */
const missing = new Set<string>();

/**
 * Begins anew where a part of the program is missing a second time although the server can be reached: after an update it
 * is gone, and many browsers never ask again for what they once did not get. Where that has not helped, nothing will.
 */
async function renewPage({ payload: { message } }: Event & { payload: Error }): Promise<void> {
  const isFirst = !missing.has(message);
  missing.add(message);
  const note = `begun anew: ${message}`;
  const hasBegunAnew = Date.now() - Number(sessionStorage.getItem(note)) < LONG_ENOUGH;
  if (isFirst || hasBegunAnew) return;
  const asked = performance.now();
  const { running } = scenes;
  const isReached = await fetch(location.href, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  );
  // The player may have gone on long ago, as to a battle. It is time enough when he wants that part again.
  const hasGoneOn = scenes.running !== running || performance.now() - asked > SOON;
  if (!isReached || hasGoneOn || isTyping()) return;
  sessionStorage.setItem(note, String(Date.now()));
  location.reload();
}

/** As his name, while the game already fetches what comes after the login: that part can wait until he wants it. */
function isTyping(): boolean {
  return document.activeElement?.matches('input, textarea') ?? false;
}

/** Browsers call for no frames while the page is hidden. */
function runFrames(): void {
  let last = performance.now();
  const run = (now: number): void => {
    requestAnimationFrame(run);
    // The first frame may have begun before the program was there.
    step(Math.min(Math.max(now - last, 0) / 1000, LONGEST_STEP));
    last = now;
  };
  requestAnimationFrame(run);
}
