import type { GoodsEntry } from '../../src/core/records';
import { GiftState } from '../../src/welfare/records';
import type { PlayerCall } from '../handlers';

/** What a tab of the welfare, or of the funds, has to give. */
export interface Gifts {
  tab: number;
  isOpen?(call: PlayerCall): boolean;
  states(call: PlayerCall): { Id: number; State: number }[];
  /** Notes that a gift is taken, and tells what is in it. */
  take(call: PlayerCall, id: number): GoodsEntry[];
}

export function giftState(isMet: boolean, isClaimed: boolean): number {
  if (isClaimed) return GiftState.claimed;
  return isMet ? GiftState.claimable : GiftState.notMet;
}
