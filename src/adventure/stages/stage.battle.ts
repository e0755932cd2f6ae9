import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { NewBattleNetWork } from '../../core/net/NewBattleNetWork';

declare module '../../core/records' {
  interface GameReplies {
    2264: BattleResultReply;
  }
}

/** With the guards of a stage. Its stars depend on the time and on who is left. */
export const stageBattle: BattleKind = {
  type: 13,
  report: ({ Result, own, seconds }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2264,
      Result,
      BattleId: CommonData._curBattleId,
      Time: seconds,
      IsDie: own.filter(({ Hp }) => Hp <= 0).length,
    }),
};
