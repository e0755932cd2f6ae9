import { CommonData } from '../../core/CommonData';
import type { Owner } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';

interface Fight {
  /** Who is fought, or the friend whom the fight is for. */
  Id: number;
  /** The kind of fight, where the server cannot tell it from whom it is with. */
  Type?: number;
}

/**
 * Fights with the chosen monsters. The end of the battle is about the enemy, or about somebody else. Settles with the
 * code of the server's answer.
 */
export async function goToBattle(
  owner: Owner,
  fight: Fight,
  ids: readonly number[],
  battleType: number,
  about = fight.Id,
): Promise<number> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2025, ...fight, Mids: JSON.stringify(ids) });
  if (ErrorCode !== 0 || !owner.exists) return ErrorCode;
  CommonData.setBattleData(Data);
  CommonData.setBattleType(battleType);
  CommonData.setDefendUserId(about);
  CommonData.onShowNextScene('Battle');
  return ErrorCode;
}
