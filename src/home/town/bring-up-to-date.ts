import { type Component, clock } from '#engine';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';

/**
 * Something in the town has ended by itself. Nobody waits for the answer, but one has to come. Whoever gives the moment
 * and keeps the patience is asked for with growing pauses also where the server's clock says that it has not ended yet.
 */
export async function bringUpToDate(town: Component, moment = 0, patience = new Patience()): Promise<void> {
  while (town.exists) {
    if (patience.isOver(moment) && (await lookAtTown(town))) return;
    await clock.wait(1);
  }
}

/** Asks how the town stands, without holding up the player. Tells whether an answer has come. */
export async function lookAtTown(town: Component): Promise<boolean> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2001 }, { isAwaited: false });
  if (ErrorCode !== 0) return false;
  if (town.exists) Scut.events.trigger(2001, Data);
  return true;
}
