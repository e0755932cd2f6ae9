import { type Component, scenes } from '#engine';
import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import type { PlayerRecord, RewardEntry } from '../../core/records';

/** What a reward has made of the player. */
interface Gain {
  IsLvUp: boolean;
  Player: PlayerRecord;
}

// Both settle when the player has seen it all, or when a panel cannot be loaded: that must keep nobody from going on.

/**
 * Shows what the player has received, and then his new level if it brought one. Whoever has gone to another scene
 * meanwhile sees it there.
 */
export async function celebrate(owner: Owner, goods: readonly RewardEntry[], gain?: Gain): Promise<void> {
  const host = owner.exists ? owner : scenes.running;
  await KovData.panelLoadFunc(host, 'prefabs/rewardedBox', 'open', goods).catch(() => {});
  if (gain?.IsLvUp) await celebrateLevel(host, gain.Player.Level);
}

/** The same for what a page shows in its own way, as long as it is there. */
export function celebrateElsewhere(page: Component, goods: readonly RewardEntry[]): void {
  if (!page.exists && goods.length > 0) celebrate(page, goods);
}

export async function celebrateLevel(owner: Owner, level: number): Promise<void> {
  const path = 'prefabs/levelUpItem';
  try {
    await KovData.panelLoadFunc(owner, path, 'setData', level);
    await new Promise<void>((seen) => KovData.panelLoadFunc(owner, path, 'set_func', seen));
    KovData.panelLoadFunc(owner, path, 'set_func', null);
  } catch {
    // The log tells why.
  }
}
