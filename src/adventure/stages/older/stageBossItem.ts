import { CommonData } from '../../../core/CommonData';
import type { CopyStageRecord } from '../records';
import { StageBadge } from '../StageBadge';
import { modeOf } from './copies';

/** The badge on the older map. Its stars are the challenge tasks that were done. */
export class stageBossItem extends StageBadge {
  initData({ localData, netData }: CopyStageRecord): void {
    const stars = netData.CurMapTask.filter(({ Reward }) => Reward === 1).length;
    this.fill(localData.id, CommonData.set_lg_func(localData.NameId), stars, modeOf(localData) === 1);
  }
}
