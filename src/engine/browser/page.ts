import { step } from '../frame';
import type { Host } from '../host';
import { logTo } from '../log';
import { setForeground } from '../platform/foreground';
import { fitRenderer, openRenderer } from '../render/renderer';
import { pageHost } from './page-host';

/** After a longer pause the game goes on where it was, instead of leaping. */
const LONGEST_STEP = 0.1;

/** Runs a game that fills the page. */
export async function openPage(start: (host: Host) => Promise<void>): Promise<void> {
  logTo(console);
  await openRenderer(document.body);
  addEventListener('resize', fitRenderer);
  document.addEventListener('visibilitychange', () => setForeground(!document.hidden));
  runFrames();
  await start(pageHost());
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
