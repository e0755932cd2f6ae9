import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';

declare module '../core/records' {
  interface GameReplies {
    2200: BattleResultReply;
  }
}

/** With a rival of the arena, for points. */
export const arenaBattle: BattleKind = {
  type: 8,
  land: 'bg_jjc',
  title: 'Copy.name7',
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2200,
      Id: CommonData._defendUserId,
      IsNPC: CommonData._IsNPC,
      PVPId: CommonData._PVPId,
      Result,
    }),
  leave: () => CommonData.openScene('arena'),
};
