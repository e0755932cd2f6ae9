import type { Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { popIn } from '../../../ui/effects/pop-in';
import { colors } from '../../../ui/look';

/** Seconds before the end that are counted in red. */
const HURRY = 3;

/** The base of the games on reward tiles: the more the player taps in a few seconds, the more he gets. */
export abstract class TappingGame extends LayerCommon {
  timeLabel!: Label;
  scoreLabel!: Label;
  /** Explains the game, with the button that starts it. */
  clickStart!: Node;
  /** Says that more taps give nothing more. */
  fullMark!: Node;
  totalTime = 10;

  /** What one tap is worth. */
  protected factor = 0;
  protected isRunning = false;

  private count = 0;
  private secondsLeft = 0;
  private end: (count: number) => void = () => {};

  /** Clears away what the last game has left. */
  protected abstract prepare(): void;
  protected abstract begin(): void;
  protected abstract finish(): void;
  protected onTick(_secondsLeft: number): void {}

  /** Gives the number of taps that count. */
  initData(factor: number): Promise<number> {
    this.node.active = true;
    this.stopTimer(this.tick);
    this.factor = factor;
    this.count = 0;
    this.isRunning = false;
    this.showScore();
    this.showTime(this.totalTime);
    this.clickStart.active = true;
    this.prepare();
    return new Promise((end) => {
      this.end = end;
    });
  }

  onClickStart(): void {
    this.clickStart.active = false;
    this.isRunning = true;
    this.secondsLeft = this.totalTime;
    this.begin();
    this.tick();
    this.every(1, this.tick);
  }

  /** Counts a tap, unless the score is over its limit. Answers whether it counts. */
  protected countTap(): boolean {
    if (!this.isRunning || this.isFull) return false;
    this.count += 1;
    this.showScore();
    return true;
  }

  protected get taps(): number {
    return this.count;
  }

  private get isFull(): boolean {
    const limit = Number.parseInt(CommonData.getConstantData('yangguangshangxian') ?? '', 10);
    return this.count * this.factor > limit;
  }

  private tick(): void {
    this.secondsLeft -= 1;
    if (this.secondsLeft < 0) {
      this.stopTimer(this.tick);
      this.isRunning = false;
      this.finish();
      this.node.active = false;
      this.end(this.count);
      return;
    }
    this.showTime(this.secondsLeft);
    popIn(this.timeLabel.node, 0);
    this.onTick(this.secondsLeft);
  }

  private showTime(seconds: number): void {
    this.timeLabel.text = seconds;
    this.timeLabel.color = seconds <= HURRY ? '#ff6a4a' : colors.cream;
  }

  private showScore(): void {
    this.scoreLabel.text = this.count * this.factor;
    this.fullMark.active = this.isFull;
  }
}
