import { animate, random, to } from '#engine';
import type { RedItems } from '../../core/records';
import { MXBtnItem } from './MXBtnItem';
import { RedValue } from './news';

/** Where it lies, most of it beyond the edge, and where it can be read. */
const RESTS = -80;
const OUT = -30;

/** In place of a red dot, this button slides out of the edge of the screen and rings. */
export class MXBtnItem2 extends MXBtnItem {
  private isOut = false;
  private isSliding = false;
  private silence = 0;
  private longestSilence = 1;

  override init(gotoId: number, news: RedItems): void {
    this.node.moveTo(RESTS, 0);
    super.init(gotoId, news);
    this.slide(this.hasNews, 0.2);
  }

  override updateRed(news: RedItems): void {
    super.updateRed(news);
    this.slide(this.hasNews, 0.5);
  }

  /** The player pulls it out, or puts it back. */
  click_Node_button(): void {
    this.slide(!this.isOut, 0.5);
  }

  override update(seconds: number): void {
    this.silence += seconds;
    if (this.isOut && this.hasNews && this.silence > this.longestSilence) this.ring();
  }

  protected override showRed(): void {}

  private get hasNews(): boolean {
    return this.ifcount === RedValue.dot;
  }

  private slide(isOut: boolean, seconds: number): void {
    if (this.isSliding || isOut === this.isOut) return;
    this.isOut = isOut;
    this.isSliding = true;
    animate(this.node, to(seconds, { x: isOut ? OUT : RESTS }), () => {
      this.isSliding = false;
    });
  }

  private ring(): void {
    this.silence = 0;
    this.longestSilence = 1 + Math.round(3 * random());
    animate(this.icon.node, ...[10, -15, 18, 0].map((angle) => to(0.1, { angle })));
  }
}
