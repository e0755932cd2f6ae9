import type { Tile } from '#engine';
import type { LegionMap } from '../map/LegionMap';
import { Side } from '../records';

/** Whether what stands on a tile belongs to the player or to his allies. */
export function isFriendly(map: LegionMap, tile: Tile): boolean {
  const side = map.things.itemOn(tile)?.State;
  return side === Side.own || side === Side.allied;
}
