import { Side } from '../../src/legion/ground/records';
import type { Player, State } from '../state';
import { findFriend } from './friendships';
import { groundOf, playersOn } from './ground-land';
import { isAway } from './ground-walkers';
import { legionWith } from './memberships';
import { findNeighbour } from './neighbours';

/* Who stands together on the war map. */

/** Friends in other legions are allies. */
export function sideOf(viewer: { state: State; player: Player }, id: number): number {
  if (legionWith(viewer, id)?.id === viewer.player.person.GroupId) return Side.own;
  return findFriend(viewer.player, id) ? Side.allied : Side.enemy;
}

/** The players who stand where this one does, himself included. */
export function companyOf(state: State, player: Player): Player[] {
  return playersOn(state, groundOf(player), player.journey);
}

/**
 * Whose camp it is in which a player rests: a neighbour's or a player's, 0 for a legion's, null for none. It lasts only
 * while its host is there.
 */
export function campOf({ state, time }: { state: State; time: number }, player: Player): number | null {
  const company = companyOf(state, player);
  const isThere = (host: number): boolean =>
    host === 0 ||
    company.some(({ id }) => id === host) ||
    (findNeighbour(host) !== undefined && !isAway({ state, time }, groundOf(player), host));
  const camps = company.map(({ journey }) => journey.camp);
  return camps.find((camp) => camp !== null && isThere(camp)) ?? null;
}
