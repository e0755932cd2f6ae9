import type { GameReplies } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { bladeArena } from './blade-arena';
import { tierArena } from './tier-arena';

/*
 * The arenas share the requests with which a fight begins and the defending team is changed. `Type` tells them apart.
 */

/** What each of them answers. */
export interface Arena {
  /** The rival `Id`, and the monsters that the player can choose from. */
  meet(call: PlayerCall): GameReplies[2118];
  fight(call: PlayerCall): GameReplies[2119];
  showTeam(call: PlayerCall): GameReplies[2203];
  saveTeam(call: PlayerCall): GameReplies[2204];
}

/** By `Type`. */
const arenas: Record<number, Arena> = { 0: tierArena, 1: bladeArena };

export const game: GameHandlers = {
  2118: (call) => arenaOf(call).meet(call),
  2119: (call) => arenaOf(call).fight(call),
  2203: (call) => arenaOf(call).showTeam(call),
  2204: (call) => arenaOf(call).saveTeam(call),
};

function arenaOf({ fields }: PlayerCall): Arena {
  const arena = arenas[fields.number('Type', 0)];
  if (!arena) throw new Refusal('功能还未开启');
  return arena;
}
