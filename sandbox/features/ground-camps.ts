import type { PlayerCall } from '../handlers';
import { groundOf, luckOf } from './ground-land';
import type { Site } from './ground-sites';
import { type Legion, legionsAround } from './memberships';
import { findNeighbour } from './neighbours';

/** The camp at a place of the war map. The ground's own legion has the one at its city, others have come from far. */
export function campAt(call: PlayerCall, site: Site): { legion: Legion; garrison: number[] } {
  const legions = legionsAround(call).filter((legion) => neighboursIn(legion).length > 0);
  const luck = (what: string) => luckOf(call, what, site);
  const [first, ...guests] = legions.toSorted(
    (one, other) => Number(other.id === groundOf(call.player)) - Number(one.id === groundOf(call.player)),
  );
  const isHome = site.distance < 0.34;
  const legion = (isHome ? first : guests[Math.floor(guests.length * luck('camp'))]) ?? first!;
  const members = neighboursIn(legion).toSorted(
    (one, other) => luck(`guard ${one}`) - luck(`guard ${other}`),
  );
  return { legion, garrison: members.slice(0, site.distance > 0.67 ? 2 : 1) };
}

function neighboursIn({ members }: Legion): number[] {
  return members.map(({ id }) => id).filter((id) => findNeighbour(id)?.isGone === false);
}
