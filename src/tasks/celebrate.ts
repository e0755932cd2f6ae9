import type { Owner } from '../core/common/dymaicLoader';
import { KovData } from '../core/KovData';
import type { PlayerRecord, RewardEntry } from '../core/records';

/** What a reward has made of the player. */
interface Gain {
  IsLvUp: boolean;
  Player: PlayerRecord;
}

/** Shows what the player has received, and then his new level if it brought one. Settles when he has seen it all. */
export async function celebrate(owner: Owner, goods: readonly RewardEntry[], gain?: Gain): Promise<void> {
  // A panel that cannot be loaded must not keep the player from going on; the log tells why.
  await KovData.panelLoadFunc(owner, 'prefabs/rewardedBox', 'open', goods).catch(() => {});
  if (gain?.IsLvUp) await showLevel(owner, gain.Player.Level).catch(() => {});
}

async function showLevel(owner: Owner, level: number): Promise<void> {
  await KovData.panelLoadFunc(owner, 'prefabs/levelUpItem', 'setData', level);
  await new Promise<void>((closed) => {
    KovData.panelLoadFunc(owner, 'prefabs/levelUpItem', 'set_func', () => {
      KovData.panelLoadFunc(owner, 'prefabs/levelUpItem', 'set_func', null);
      closed();
    });
  });
}
