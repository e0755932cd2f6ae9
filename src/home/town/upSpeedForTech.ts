import type { Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { bringUpToDate } from './bring-up-to-date';
import { Countdown } from './Countdown';
import { MARGIN } from './records';

/** The sign over the research centre while something is being researched. */
export class upSpeedForTech extends Countdown {
  timeLabel!: Label;

  private whenPassed = (): void => {};

  /** `end` is a server time. */
  initData(end: number): void {
    this.begin(CommonData.secondsUntil(end + MARGIN));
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
    bringUpToDate(this);
  }
}
