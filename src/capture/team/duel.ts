import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { goToBattle } from './go-to-battle';

interface Duel {
  /** The player's enemy, or the friend whom the fight is for. */
  Id: number;
  /** The `Type` with which the server is asked about the enemy's team, and for the battle. */
  meeting: number;
  fight: number;
  battle: number;
}

/**
 * Lets the player choose a team against somebody, and fights him with it, unless he has closed what he has asked for that
 * from. Where the server refuses it, the page calls `refresh` to see how things stand: the captive may be free by now.
 */
export async function duel(
  owner: Owner,
  { Id, meeting, fight, battle }: Duel,
  refresh: () => void,
): Promise<void> {
  const check = (code: number): void => {
    if (code !== 0 && owner.exists) refresh();
  };
  const request = { ActionId: 2021, Id, Type: meeting } as const;
  const { ErrorCode } = await Scut.sendFrom(owner, request, (enemy) => {
    KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'initData', enemy, false);
    KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'setCallBack', (ids) => {
      goToBattle(owner, { Id, Type: fight }, ids, battle).then(check);
    });
  });
  check(ErrorCode);
}
