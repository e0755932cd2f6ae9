import { Component, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';

/** Seconds that a point takes. */
const POINT = 240;

/** Counts down to the next point of stamina, and to the last one. It stands still while its box is hidden. */
export class StaminaCountdown extends Component {
  onePower!: Label;
  allPower!: Label;
  /** What happens when a point has come. */
  whenGained = (): void => {};

  private xdLastTime = 0;
  /** Below 0 there is nothing to wait for. */
  private qbLastTime = -1;

  override onLoad(): void {
    this.every(1, this.count);
  }

  override onEnable(): void {
    this.refresh();
  }

  /** Seconds until the next point and until all are there. */
  begin(next: number, all: number): void {
    this.xdLastTime = next;
    this.qbLastTime = all;
    this.refresh();
  }

  private count(): void {
    if (this.qbLastTime < 0) return;
    this.xdLastTime -= 1;
    if (this.xdLastTime < 0) {
      this.xdLastTime = this.qbLastTime < POINT ? this.qbLastTime : POINT - 1;
      this.whenGained();
    }
    this.qbLastTime -= 1;
    this.refresh();
  }

  private refresh(): void {
    const left = (seconds: number): string => CommonData.getTimeFormat(Math.max(0, seconds));
    this.onePower.text = phrase('playerInfomation.ts3') + left(this.xdLastTime);
    this.allPower.text = phrase('playerInfomation.ts4') + left(this.qbLastTime);
  }
}
