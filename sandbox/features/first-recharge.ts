import { Activity, EntryState } from '../../src/activities/records';
import type { RedItems } from '../../src/core/records';
import type { PlayerCall } from '../handlers';
import { firstEntry } from '../tables/activities';
import { type ActivityOffer, stateOf } from './activities';

const gift = firstEntry(Activity.firstRecharge);

const stateOfGift = ({ player }: PlayerCall): number => stateOf(player, gift, player.payments.ever > 0);

export const activities: ActivityOffer[] = [
  { id: Activity.firstRecharge, list: 'alone', entries: (call) => [{ Id: gift, State: stateOfGift(call) }] },
];

/** The button of the menu has a dot while the gift waits, and goes with it. */
export function redDots(call: PlayerCall): Pick<RedItems, 'FRecharge'> {
  const state = stateOfGift(call);
  return { FRecharge: state === EntryState.claimable ? 1 : state === EntryState.claimed ? 2 : 0 };
}
