import type { Component } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { ReplyRecord } from '../../core/records';

/**
 * Asks how the player's legion stands. Who belongs to none any more sees the others: the reply to the second request
 * leads there.
 */
export async function catchUp(owner: Component): Promise<void> {
  const { ErrorCode } = await Scut.send({ ActionId: 2106 });
  if (ErrorCode !== 0 && owner.exists) Scut.send({ ActionId: 2103, PageIndex: 1 });
}

/** For what takes a place in the legion: a refusal tells that the player has another one by now, or none. */
export async function asMember(owner: Component, request: Promise<ReplyRecord>): Promise<void> {
  const { ErrorCode } = await request;
  if (ErrorCode !== 0 && owner.exists) catchUp(owner);
}
