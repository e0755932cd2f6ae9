import { nextDay } from '../sandbox/features/person';
import type { Player } from './play';

/** Seconds that are left of the server's day. */
export function untilMidnight(player: Player): number {
  const now = player.host.now() / 1000 - player.clockAhead;
  return nextDay(now) - now;
}

/** Lets the day pass up to its last minute, in steps for which the game waits. */
export function comeToMidnight(player: Player): void {
  while (untilMidnight(player) > 60) player.leaves(Math.min(3000, untilMidnight(player) - 40));
}
