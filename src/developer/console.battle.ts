import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';

declare module '../core/records' {
  interface GameReplies {
    2155: BattleResultReply;
  }
}

/** Of the developers' console: nothing depends on it. */
export const consoleBattle: BattleKind = {
  type: 9998,
  report: ({ Result }) => NewBattleNetWork.Instance.asyncSend({ ActionId: 2155, Result }),
  leave: () => CommonData.onShowNextScene('Home_tribal_scene'),
};

/** Between two other players, to look on. */
export const showBattle: BattleKind = {
  ...consoleBattle,
  type: 9999,
  title: 'Copy.name9',
  ownName: () => CommonData._attackInfo?.WName,
};
