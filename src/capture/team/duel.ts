import { CommonData } from '../../core/CommonData';
import type { Owner } from '../../core/common/dymaicLoader';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';

interface Duel {
  /** The player's enemy, or the friend whom the fight is for. */
  Id: number;
  /** The `Type` with which the server is asked about the enemy's team, and for the battle. */
  meeting: number;
  fight: number;
  battle: number;
}

/** Lets the player choose a team against somebody, and fights him with it. */
export async function duel(owner: Owner, { Id, meeting, fight, battle }: Duel): Promise<void> {
  const { ErrorCode, Data } = await Scut.ask({ ActionId: 2021, Id, Type: meeting });
  if (ErrorCode !== 0 || !owner.exists) return;
  KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'initData', Data, false);
  KovData.panelLoadFunc(owner, 'prefabs/newBuzheng', 'setCallBack', async (ids) => {
    const team = { Id, Mids: JSON.stringify(ids), Type: fight };
    const reply = await Scut.ask({ ActionId: 2025, ...team });
    if (reply.ErrorCode !== 0 || !owner.exists) return;
    CommonData.setBattleData(reply.Data);
    CommonData.setBattleType(battle);
    CommonData.setDefendUserId(Id);
    CommonData.onShowNextScene('Battle');
  });
}
