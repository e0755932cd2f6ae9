import type { Owner } from '../../core/common/dymaicLoader';
import { Latest } from '../../core/common/Latest';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { goToBattle } from './go-to-battle';

interface Challenge {
  /** Who is fought. */
  Id: number;
  Type?: number;
}

/** Of several the last one counts. */
const challenges = new Latest();

/**
 * Lets the player choose a team against somebody, and fights him with it in a battle of this type. Its end is about the
 * enemy himself, or about somebody else for whom the player fights.
 */
export async function challenge(
  owner: Owner,
  request: Challenge,
  battleType: number,
  about = request.Id,
): Promise<void> {
  const isNewest = challenges.begin();
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2021, ...request });
  if (ErrorCode !== 0 || !owner.exists || !isNewest()) return;
  KovData.panelLoadFunc(owner, 'prefabs/MosterDoubtful', 'initData', Data);
  KovData.panelLoadFunc(owner, 'prefabs/MosterDoubtful', 'set_gotoFighting_fun', (ids) =>
    goToBattle(owner, { Id: request.Id }, ids, battleType, about),
  );
}
