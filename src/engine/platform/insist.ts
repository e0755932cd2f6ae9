import { log } from '../log';
import { clock } from '../time/clock';

const SECONDS_TO_NEXT_TRY = 2;

/** Loads what the game cannot go on without: as long as that fails, it tries again. */
export async function insist<T>(load: () => Promise<T>): Promise<T> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      log.error(error);
      await clock.wait(SECONDS_TO_NEXT_TRY);
    }
  }
}
