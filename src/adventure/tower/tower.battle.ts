import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { NewBattleNetWork } from '../../core/net/NewBattleNetWork';

declare module '../../core/records' {
  interface GameReplies {
    2060: BattleResultReply;
  }
}

/** With the guards of a floor. */
const floor: Omit<BattleKind, 'type'> = {
  land: 'bg_shiliantazhanchang',
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2060,
      Id: CommonData._defendUserId,
      Result,
    }),
  leave: () => CommonData.openScene('TestTowerScene'),
};

/** One for each tower. */
export const towerBattles: readonly BattleKind[] = [
  { ...floor, type: 5, title: 'Copy.name2', buffValue: 2 },
  { ...floor, type: 6, title: 'Copy.name3', buffValue: 1 },
  { ...floor, type: 7, title: 'Copy.name4' },
];
