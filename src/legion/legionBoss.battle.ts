import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';

declare module '../core/records' {
  interface GameReplies {
    2196: BattleResultReply;
  }
}

/** With the boss on the legion's war map. */
export const legionBossBattle: BattleKind = {
  type: 11,
  title: ['驻地boss战', '駐地boss戰', 'Outpost boss'],
  isBoss: true,
  report({ Result, damage }) {
    const { x, y } = CommonData.getZhudiBossPos() ?? {};
    return NewBattleNetWork.Instance.asyncSend({
      ActionId: 2196,
      Result,
      Damage: damage,
      X: x,
      Y: y,
    });
  },
  leave: () => CommonData.onShowNextScene('NewLegionGround'),
};
