/*
 * Describes the world boss fight: where it takes place, how its result and damage reach the
 * server, and which scene follows.
 */
import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import { Scut } from '../core/net/Scut';

/** With the boss that all players of the server fight together. */
export const worldBossBattle: BattleKind = {
  type: 10,
  land: 'zhanchang4',
  isBoss: true,
  hasReport: true,
  report: ({ Result, damage }) =>
    NewBattleNetWork.Instance.asyncSend({ ActionId: 2135, Result, Damage: damage }),
  // The braces return nothing to wait for, and errors are not shown.
  reportQuietly: ({ Result, damage }) => {
    Scut.ask({ ActionId: 2135, Result, Damage: damage }, { showErrors: false });
  },
  leave: () => CommonData.onShowNextScene('BossBattle'),
};
