import type { PlayerCall } from '../handlers';
import type { Player } from '../state';

declare module '../state' {
  interface Player {
    /** Some requests mean something else there, and have no fields that would tell. */
    whereabouts: Place;
  }
}

type Place = 'home' | 'altar';

export const newPlayer = (): Pick<Player, 'whereabouts'> => ({ whereabouts: 'home' });

/** Whoever asks for his altar is there until he asks for his home. */
export function hear({ fields, player }: PlayerCall, action: number): void {
  if (action === 2071 && !fields.has('Id')) player.whereabouts = 'altar';
  if (action === 2001) player.whereabouts = 'home';
}

export function isAtAltar({ whereabouts }: Player): boolean {
  return whereabouts === 'altar';
}
