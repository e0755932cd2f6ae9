import { hut } from './nature';
import { type Pictures, picture } from './picture';

/** What stands on the war map without moving. Its place is the middle of a tile. */
export function pictures(): Pictures {
  return {
    'tileMap/camp': picture(130, 110, () => hut(65, 92, 0.45)),
  };
}
