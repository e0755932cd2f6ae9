import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { NewBattleNetWork } from '../../core/net/NewBattleNetWork';
import type { BattleResultReply, CopyMonsterEntry, FoughtPet } from '../../core/records';

declare module '../../core/records' {
  interface GameReplies {
    2019: BoardFightReply;
  }
}

interface BoardFightReply extends BattleResultReply {
  /** Nobody of the team is left. */
  IsDie: boolean;
  pets?: (FoughtPet & CopyMonsterEntry)[];
}

/** With the monsters on a tile of a board. Who is hurt there stays so. */
export const boardBattle: BattleKind<BoardFightReply> = {
  type: 1,
  isOnBoard: true,
  report: ({ Result, own, enemies, energy, enemyEnergy }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2019,
      Id: CommonData._curposId,
      Result,
      Pass: JSON.stringify(CommonData._passways),
      Hps: JSON.stringify(own),
      Energy: energy,
      DHpS: enemies && JSON.stringify(enemies),
      DEnergy: enemyEnergy,
    }),
  onEnd(isWin, reply) {
    if (!isWin) CommonData._copyLeftStep = 0;
    if (reply) CommonData._isAllMonsterDie = reply.IsDie;
  },
};
