import type { Component } from '#engine';
import { Scut } from '../net/Scut';
import type { GameReplies, RequestRecord } from '../records';

/**
 * Asks how things stand at a moment when nobody waits for that. What the player does meanwhile tells more: the answer
 * counts only while the page shows, and still shows what is `known` now.
 */
export async function lookAgain<Action extends keyof GameReplies & number>(
  page: Component,
  request: RequestRecord<Action>,
  known: () => unknown,
  use: (news: GameReplies[Action]) => void,
): Promise<void> {
  const before = known();
  const { ErrorCode, Data } = await Scut.ask(request, { isAwaited: false });
  if (ErrorCode === 0 && page.running && known() === before) use(Data);
}
