import { Side, type WarMapItem } from '../records';

/** Whether what was on a tile when the player asked about it belongs to him or to his allies. */
export function isFriendly(item: WarMapItem | null): boolean {
  return item?.State === Side.own || item?.State === Side.allied;
}
