/*
 * Describes the battle of type 3: its result goes to the server as action 2028, and leaving it
 * leads to the tribe's scene.
 */
import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';

declare module '../core/records' {
  interface GameReplies {
    2028: BattleResultReply;
  }
}

/** With the player's conqueror, for his own freedom. */
export const revengeBattle: BattleKind = {
  type: 3,
  title: 'Copy.name5',
  // The id is read only when the result is sent, so it must stay unchanged during the battle.
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2028,
      Id: CommonData._defendUserId,
      Result,
    }),
  leave: () => CommonData.onShowNextScene('Home_tribal_scene'),
};
