import { step } from '../frame';
import type { Host } from '../host';
import { logTo } from '../log';
import { setForeground } from '../platform/foreground';
import { reportScriptError } from '../platform/script-errors';
import { fitRenderer, openRenderer } from '../render/renderer';
import { hasGraphics, showNoGraphics } from './no-graphics';
import { pageHost } from './page-host';
import { listenToKeys, listenToTouches } from './touches';

/** After a longer pause the game goes on where it was, instead of leaping. */
const LONGEST_STEP = 0.1;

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
  document.addEventListener('visibilitychange', () => setForeground(!document.hidden));
  listenToTouches(frame);
  listenToKeys();
  runFrames();
  await Promise.all([drawing, start(pageHost())]);
}

/** Browsers call for no frames while the page is hidden. */
function runFrames(): void {
  let last = performance.now();
  const run = (now: number): void => {
    requestAnimationFrame(run);
    step(Math.min((now - last) / 1000, LONGEST_STEP));
    last = now;
  };
  requestAnimationFrame(run);
}
