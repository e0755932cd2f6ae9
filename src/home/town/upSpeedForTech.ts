import type { Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { bringUpToDate } from './bring-up-to-date';
import { Countdown } from './Countdown';
import { MARGIN } from './records';

/** The sign over the research centre while something is being researched. */
export class upSpeedForTech extends Countdown {
  timeLabel!: Label;

  private whenPassed = (): void => {};
  private moment = 0;
  private readonly patience = new Patience();

  /** `end` is a server time. */
  initData(end: number): void {
    this.moment = end + MARGIN;
    this.begin(CommonData.secondsUntil(this.moment));
    this.timeLabel.text = CommonData.getNewTime2(this.left);
  }

  setCallBackTime(whenPassed: () => void): void {
    this.whenPassed = whenPassed;
  }

  onClickSpeedUp(): void {
    KovData.panelLoadFunc(this, 'prefabs/testBuidingData', 'openUpSpeedKejiLayer');
  }

  protected override pass(left: number): void {
    if (left > 0) {
      this.timeLabel.text = CommonData.getNewTime2(left);
      this.whenPassed();
      return;
    }
    this.node.active = false;
    bringUpToDate(this, this.moment, this.patience);
  }
}
