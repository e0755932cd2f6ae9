import { logIn, open } from '../../look/open';
import { pageHost } from '../../src/engine/browser/page-host';
import { step } from '../../src/engine/frame';
import { startGame } from '../../src/start';
import { median } from './median';
import { openScreen } from './screen';

const FRAMES = 300;

/** Milliseconds of work for a frame of a full town with the main menu, while all that lives in it moves. */
export async function measureTown(): Promise<number> {
  await openScreen();
  const home = { name: 'Home_tribal_scene', language: null, method: null, values: [] };
  await during(startGame(pageHost()));
  await during(logIn(home));
  await during(open(home));
  // Everything has come in by then.
  await measureFrames();
  return median(await measureFrames());
}

async function measureFrames(): Promise<number[]> {
  const times: number[] = [];
  while (times.length < FRAMES) times.push(await frame());
  return times;
}

async function during(work: Promise<unknown>): Promise<void> {
  let isDone = false;
  const end = work.finally(() => {
    isDone = true;
  });
  while (!isDone) await frame();
  await end;
}

async function frame(): Promise<number> {
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  step(1 / 60);
  return performance.now() - start;
}
