import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { NewBattleNetWork } from '../../core/net/NewBattleNetWork';

declare module '../../core/records' {
  interface GameReplies {
    2124: BattleResultReply;
  }
}

/** With another player who blocks the way on a board. */
export const banditBattle: BattleKind = {
  type: 9,
  title: 'Copy.name8',
  isOnBoard: true,
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2124,
      UserId: CommonData._defendUserId,
      Result,
      Id: CommonData._curposId,
      Pass: JSON.stringify(CommonData._passways),
    }),
  onEnd(isWin) {
    CommonData._daozeLoseResult = !isWin;
  },
};
