import { type Component, clock } from '#engine';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';

/** Something in the town has ended by itself. Nobody waits for the answer, but one has to come. */
export async function bringUpToDate(town: Component): Promise<void> {
  const patience = new Patience();
  while (town.exists) {
    if (patience.isOver(0) && (await lookAtTown(town))) return;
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
