import type { Component } from '#engine';
import { Scut } from '../net/Scut';
import type { GameReplies, RequestRecord } from '../records';

/**
 * Asks how things stand at a moment when nobody waits for that. What the player does meanwhile tells more: the answer
 * counts only while the page shows, and still shows what is `known` now. Tells whether the page knows more by then,
 * from whichever answer.
 */
export async function lookAgain<Action extends keyof GameReplies & number>(
  page: Component,
  request: RequestRecord<Action>,
  known: () => unknown,
  use: (news: GameReplies[Action]) => void,
): Promise<boolean> {
  const before = known();
  const { ErrorCode, Data } = await Scut.ask(request, { isAwaited: false });
  if (!page.running) return false;
  if (known() !== before) return true;
  if (ErrorCode === 0) use(Data);
  return ErrorCode === 0;
}
