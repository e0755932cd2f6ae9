import type { BattleKind } from '../core/battles';
import { CommonData } from '../core/CommonData';
import { NewBattleNetWork } from '../core/net/NewBattleNetWork';
import type { CaptureReply } from './prison/records';

/** With a player whom the radar has found. The winner takes him captive. */
export const captureBattle: BattleKind<CaptureReply> = {
  type: 2,
  title: 'Copy.name6',
  async report({ Result }) {
    const reply = await NewBattleNetWork.Instance.asyncSend({
      ActionId: 2026,
      Id: CommonData._defendUserId,
      Result,
    });
    return Array.isArray(reply) ? undefined : reply;
  },
  onEnd(_isWin, reply) {
    if (!reply) return;
    const { CurPrison, LeftCount, SlaveId } = reply;
    const radar = Object.assign(CommonData._catchArray, { CurPrison, LeftCount });
    radar.Items = radar.Items?.filter(({ UserId }) => UserId !== SlaveId);
  },
  leave(reply) {
    if (reply && canCatchMore(reply)) CommonData.openScene('RadarScanning');
    else CommonData.onShowNextScene('Home_tribal_scene');
  },
};

function canCatchMore({ CurPrison, LeftCount }: CaptureReply): boolean {
  return CurPrison < CommonData._fengbeiLevel && LeftCount > 0;
}
