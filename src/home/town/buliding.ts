import { animate, forever, type Label, type Node, stopMotions, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { Countdown } from './Countdown';

/** The sign over a construction: what is being built, and how long that still takes. */
export class buliding extends Countdown {
  bulidingLabel!: Label;
  timeLabel!: Label;
  /** They stand around the building as long as the sign shows. */
  builders!: Node;

  /** Hears of the time left as often as that changes, and of the end. */
  whenPassed: ((left: number) => void) | null = null;
  whenFinished: (() => void) | null = null;

  override onEnable(): void {
    this.builders.active = true;
  }

  override onDisable(): void {
    this.builders.active = false;
  }

  open_bulid_scene(seconds: number, caption: string): void {
    this.node.active = true;
    this.set_last_time(seconds);
    this.alternate(caption);
  }

  set_last_time(seconds: number): void {
    this.begin(seconds);
    this.showTime(seconds);
  }

  get_last_timer(): number {
    return this.left;
  }

  protected override pass(left: number): void {
    this.showTime(left);
    if (left > 0) return;
    this.node.active = false;
    this.whenFinished?.();
  }

  private showTime(seconds: number): void {
    this.timeLabel.text = CommonData.getTimeFormat(seconds);
    this.whenPassed?.(seconds);
  }

  private alternate(caption: string): void {
    const { node } = this.bulidingLabel;
    const say = (text: string) => () => {
      this.bulidingLabel.text = text;
    };
    const [fadeOut, fadeIn] = [to(2, { opacity: 0 }), to(2, { opacity: 255 })];
    const general = say(phrase('Home_tribal_scene.build'));
    stopMotions(node);
    node.opacity = 255;
    general();
    animate(node, forever(fadeOut, say(caption), fadeIn, fadeOut, general, fadeIn));
  }
}
