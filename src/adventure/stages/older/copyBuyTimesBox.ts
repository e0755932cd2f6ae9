import type { Label, RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { payIn } from '../../../ui/boxes/pay-in';
import { olderMap } from '../maps';
import type { CopyStageRecord } from '../records';
import { buyTry } from './copyDetailBox';

/** Sells tries of an adventure. */
export class copyBuyTimesBox extends BoxLayer {
  moneyLabel!: Label;
  remainTimesLabel!: RichText;

  private stageId = 0;
  private readonly purchase = new OneAtATime(DOUBLE_TAP);

  open(stageId: number): void {
    this.show();
    this.initData(stageId);
  }

  initData(stageId: number): void {
    this.stageId = stageId;
    const { record } = this;
    if (!record) return;
    const { localData, netData } = record;
    const { buyMoney, buyTimes } = localData;
    const format = phrase([
      '<color=#75b2bd>（今日剩余购买次数： </c><color=#81ff3d>{0}</c><color=#75b2bd> / {1}）</c>',
      '<color=#75b2bd>（今日剩餘購買次數： </c><color=#81ff3d>{0}</c><color=#75b2bd> / {1}）</c>',
      '<color=#75b2bd>(Left to buy today: </c><color=#81ff3d>{0}</c><color=#75b2bd> / {1})</c>',
    ]);
    this.moneyLabel.text = buyMoney;
    this.remainTimesLabel.text = CommonData.replaceStr(format, buyTimes - netData.BuyCount, buyTimes);
  }

  refresh(): void {
    this.initData(this.stageId);
  }

  ok_Btn(): void {
    const { record } = this;
    if (record) this.purchase.run(() => payIn(this, buyTry(record.netData)));
  }

  close_Btn(): void {
    this.leave();
  }

  private get record(): CopyStageRecord | undefined {
    return olderMap()?._copyData[this.stageId];
  }
}
