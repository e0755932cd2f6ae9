import { logIn, open } from '../../look/open';
import { pageHost } from '../../src/engine/browser/page-host';
import { startGame } from '../../src/start';
import { during, measureFrames } from './frames';
import { openScreen } from './screen';

/** Milliseconds of work for a frame of a full town with the main menu, while all that lives in it moves. */
export async function measureTown(): Promise<number> {
  await openScreen();
  const home = { name: 'Home_tribal_scene', language: null, method: null, values: [] };
  await during(startGame(pageHost()));
  await during(logIn(home));
  await during(open(home));
  // Everything has come in by then.
  await measureFrames();
  return measureFrames();
}
