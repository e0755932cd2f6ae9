import type { Button, Node } from '#engine';
import { MissionCommon } from '../../core/MissionCommon';
import { phrase } from '../../texts/phrases';
import { newCopyTipsBox } from './newCopyTipsBox';

declare module '../../core/panels' {
  interface Panels {
    newLoseBox: newLoseBox;
  }
}

/** Tells of a defeat, and where to grow stronger. It stays until the player taps. */
export class newLoseBox extends newCopyTipsBox {
  /** The buttons that lead there. */
  layoutNode!: Node;

  override getAnimation(): string {
    return 'lose';
  }

  override initData(): void {
    this.stopTimers();
    this.tipsLabel.text = phrase('AutoTrans.3002034');
    this.layoutNode.active = false;
    this.after(0.35, this.showWays);
  }

  /** Follows a row of `SkipData`. */
  onGoto(_button: Button, jump: string): void {
    MissionCommon.goToScene(Number(jump));
  }

  onClickTest(): void {
    this.open();
  }

  private showWays(): void {
    this.layoutNode.active = true;
  }
}
