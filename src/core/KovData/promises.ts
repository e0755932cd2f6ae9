import { log } from '#engine';

/** Tells who waits why nothing comes, though nothing went wrong. */
export class Unneeded extends Error {}

/**
 * Most callers have something loaded and go on without waiting. So what fails is written to the log here, and
 * does not count as an error that nobody has looked after.
 */
export function logged<T>(load: Promise<T>): Promise<T> {
  load.catch((error: unknown) => {
    if (error instanceof Unneeded) log.info(error.message);
    else if (error) log.error(error);
  });
  return load;
}

/** For those whose target has gone, or shows something newer: nothing that waits for it goes on. */
export function never<T>(): Promise<T> {
  return new Promise(() => {});
}
