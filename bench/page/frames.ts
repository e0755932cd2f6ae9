import { step } from '../../src/engine/frame';
import { median } from './median';

const FRAMES = 300;

/** Milliseconds of work for a frame of what runs now. */
export async function measureFrames(): Promise<number> {
  const times: number[] = [];
  while (times.length < FRAMES) times.push(await frame());
  return median(times);
}

/** Lets the game run until something has come. */
export async function until(isSo: () => boolean): Promise<void> {
  while (!isSo()) await frame();
}

export async function during(work: Promise<unknown>): Promise<void> {
  let isDone = false;
  const end = work.finally(() => {
    isDone = true;
  });
  await until(() => isDone);
  await end;
}

async function frame(): Promise<number> {
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  step(1 / 60);
  return performance.now() - start;
}
