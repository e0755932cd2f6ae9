import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';

declare module '../core/records' {
  interface GameReplies {
    2241: BattleResultReply;
  }
}

/** With a rival of the blade arena, for his rank. */
export const bladeArenaBattle: BattleKind = {
  type: 12,
  land: 'bg_jjc',
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2241,
      Id: CommonData._defendUserId,
      Result,
    }),
  resultBox: 'rank',
};
