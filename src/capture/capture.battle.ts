import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import type { CaptureReply } from './prison/records';

/** With a player whom the radar has found. The winner takes him captive. */
export const captureBattle: BattleKind<CaptureReply> = {
  type: 2,
  title: 'Copy.name6',
  report: ({ Result }) =>
    NewBattleNetWork.Instance.asyncSend({
      ActionId: 2026,
      Id: CommonData._defendUserId,
      Result,
    }) as Promise<CaptureReply | undefined>,
  onEnd(_isWin, reply) {
    if (!reply) return;
    const { CurPrison, LeftCount, SlaveId } = reply;
    const radar = Object.assign(CommonData._catchArray, { CurPrison, LeftCount });
    const caught = radar.Items?.findIndex(({ UserId }) => UserId === SlaveId) ?? -1;
    if (canCatchMore(reply) && caught >= 0) radar.Items?.splice(caught, 1);
  },
  leave(reply) {
    if (reply && canCatchMore(reply)) CommonData.openScene('RadarScanning');
    else CommonData.onShowNextScene('Home_tribal_scene');
  },
};

function canCatchMore({ CurPrison, LeftCount }: CaptureReply): boolean {
  return CurPrison < CommonData._fengbeiLevel && LeftCount > 0;
}
