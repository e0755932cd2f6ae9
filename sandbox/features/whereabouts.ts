import type { PlayerCall } from '../handlers';
import type { Player } from '../state';

declare module '../state' {
  interface Player {
    /** Some requests mean something else there, and have no fields that would tell. */
    whereabouts: Place;
  }
}

type Place = 'home' | 'altar' | 'association';

export const newPlayer = (): Pick<Player, 'whereabouts'> => ({ whereabouts: 'home' });

/** What only other scenes begin with. */
const elsewhere = [2002, 2011];

/** Whoever asks for his altar, or for the older association, is there until he asks for something of another scene. */
export function hear({ fields, player }: PlayerCall, action: number): void {
  if (action === 2071 && !fields.has('Id')) player.whereabouts = 'altar';
  if (action === 2001) player.whereabouts = 'home';
  if (isAtAssociation(player) && elsewhere.includes(action)) player.whereabouts = 'home';
  if (action === 2103) player.whereabouts = fields.has('PageIndex') ? 'association' : 'home';
  if (action === 2106) player.whereabouts = fields.has('GroupId') ? 'home' : 'association';
}

export function isAtAltar({ whereabouts }: Player): boolean {
  return whereabouts === 'altar';
}

/** There members have other roles, and monsters are hired out and missions are shared. */
export function isAtAssociation({ whereabouts }: Player): boolean {
  return whereabouts === 'association';
}
