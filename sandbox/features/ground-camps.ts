import type { PlayerCall } from '../handlers';
import { groundOf, luckOf } from './ground-land';
import type { Site } from './ground-sites';
import { type Legion, legionsAround } from './memberships';
import { findNeighbour } from './neighbours';

/**
 * The camp at a place of the war map. The ground's own legion has the one at its city, also when it has no neighbours to
 * guard it. Others have come from far.
 */
export function campAt(call: PlayerCall, site: Site): { legion: Legion; garrison: number[] } {
  const ground = groundOf(call.player);
  const luck = (what: string) => luckOf(call, what, site);
  const legions = legionsAround(call);
  const home = legions.find(({ id }) => id === ground);
  const guests = legions.filter((legion) => legion !== home && neighboursIn(legion).length > 0);
  const isHome = site.distance < 0.34;
  const guest = guests[Math.floor(guests.length * luck('camp'))];
  const legion = (isHome && home) || guest || home!;
  const members = neighboursIn(legion).toSorted(
    (one, other) => luck(`guard ${one}`) - luck(`guard ${other}`),
  );
  return { legion, garrison: members.slice(0, site.distance > 0.67 ? 2 : 1) };
}

function neighboursIn({ members }: Legion): number[] {
  return members.map(({ id }) => id).filter((id) => findNeighbour(id)?.isGone === false);
}
