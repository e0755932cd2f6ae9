import { type Component, clock } from '#engine';
import { Scut } from '../../core/net/Scut';

/** Seconds until the town is asked for again: at first, and at most. */
const [SHORTEST, LONGEST] = [5, 300];

/** Something in the town has ended by itself. Nobody waits for the answer, but one has to come. */
export async function bringUpToDate(town: Component): Promise<void> {
  for (let pause = SHORTEST; town.exists; pause = Math.min(2 * pause, LONGEST)) {
    if (await lookAtTown(town)) return;
    await clock.wait(pause);
  }
}

/** Asks how the town stands, without holding up the player. Tells whether an answer has come. */
export async function lookAtTown(town: Component): Promise<boolean> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2001 }, { isAwaited: false });
  if (ErrorCode !== 0) return false;
  if (town.exists) Scut.events.trigger(2001, Data);
  return true;
}
