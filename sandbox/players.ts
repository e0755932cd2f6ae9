import type { Player, State } from './state';

/** The player with this id. Neighbours have ids, too. */
export function findPlayer({ players }: State, id: number | undefined): Player | undefined {
  return players.find((player) => player.id === id);
}
