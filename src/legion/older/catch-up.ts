import type { Component } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { RequestRecord } from '../../core/records';

/**
 * Asks how the player's legion stands. Who belongs to none any more sees the others: the reply to the second request
 * leads there.
 */
export async function catchUp(owner: Component): Promise<void> {
  const { ErrorCode } = await Scut.send({ ActionId: 2106 });
  if (ErrorCode !== 0 && owner.exists) Scut.send({ ActionId: 2103, PageIndex: 1 });
}

/** Asks for what a popup shows. A refusal tells that the player's place in the legion is another one by now. */
export async function askToShow(owner: Component, ActionId: 2107 | 2111 | 2113): Promise<void> {
  const request: RequestRecord<typeof ActionId> = { ActionId };
  const { ErrorCode } = await Scut.send(request);
  if (ErrorCode !== 0 && owner.exists) catchUp(owner);
}
