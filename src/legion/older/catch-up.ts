import type { Component } from '#engine';
import { Scut } from '../../core/net/Scut';
import { LOST } from '../../core/net/Sender';
import type { RequestRecord } from '../../core/records';

/**
 * Asks how the player's legion stands. Who belongs to none any more sees the others: the reply to the second request
 * leads there.
 */
export async function catchUp(owner: Component): Promise<void> {
  const { ErrorCode } = await Scut.send({ ActionId: 2106 });
  if (!owner.exists || ErrorCode === 0) return;
  if (ErrorCode === LOST) catchUp(owner);
  else Scut.send({ ActionId: 2103, PageIndex: 1 });
}

/** Asks for what a popup shows. A refusal tells that the player's place in the legion is another one by now. */
export async function askToShow(owner: Component, ActionId: 2107 | 2111 | 2113): Promise<void> {
  const request: RequestRecord<typeof ActionId> = { ActionId };
  const { ErrorCode } = await Scut.send(request);
  if (!owner.exists || ErrorCode === 0) return;
  if (ErrorCode === LOST) askToShow(owner, ActionId);
  else catchUp(owner);
}
