/*
 * Gives each BId of BulidPlayerData the paths of its front and side Spine models, filed under that
 * same BId.
 */
import { BulidPlayerData } from './BulidPlayerData';
import type { Rows } from './write';

export function playerModelData(): Rows<'playerModelData'> {
  return Object.fromEntries(
    Object.values(BulidPlayerData()).map(({ BId }) => [
      BId,
      {
        front: `Spine/player${BId}_front/player${BId}_front`,
        flank: `Spine/player${BId}_side/player${BId}_side`,
      },
    ]),
  );
}
