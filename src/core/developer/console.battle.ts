import type { BattleKind } from '../battles';
import { CommonData } from '../CommonData';
import { NewBattleNetWork } from '../net/NewBattleNetWork';

declare module '../records' {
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
