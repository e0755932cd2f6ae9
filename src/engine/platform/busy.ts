let running = 0;

/** Counts work that goes on outside the frames: requests, files, modules. Tests wait for it without moving the clock. */
export function track<T>(work: Promise<T>): Promise<T> {
  running += 1;
  const done = (): void => {
    running -= 1;
  };
  work.then(done, done);
  return work;
}

export function isBusy(): boolean {
  return running > 0;
}
