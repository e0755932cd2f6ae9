import { type Component, clock } from '#engine';
import { Latest } from '../../core/common/Latest';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';

/** How long each of those waits who have asked, and which of his questions is the last one. */
const waiting = new WeakMap<Component, { patience: Patience; questions: Latest }>();

/** For a player who waits for the answer. After a refusal he goes on, but one has to come: the town may still be empty. */
export async function askForTown(town: Component): Promise<void> {
  const { ErrorCode } = await Scut.send({ ActionId: 2001 });
  if (ErrorCode !== 0) bringUpToDate(town);
}

/**
 * Something in the town has ended by itself. Nobody waits for the answer, but one has to come. A server can be late, so
 * that the same ends again and again: the pauses between the questions grow then, too.
 */
export async function bringUpToDate(town: Component): Promise<void> {
  const { patience, questions } = waiting.get(town) ?? { patience: new Patience(), questions: new Latest() };
  waiting.set(town, { patience, questions });
  const isLatest = questions.begin();
  // Not by the server's time: it may have ended only here, as that was not known well.
  const moment = clock.time;
  while (town.exists && isLatest()) {
    if (patience.isOver(moment, clock.time) && (await lookAtTown(town))) return;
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
