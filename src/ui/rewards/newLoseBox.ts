import type { Button, Label, Node, TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import { MissionCommon } from '../../core/MissionCommon';
import { phrase } from '../../texts/phrases';
import { newCopyTipsBox } from './newCopyTipsBox';

declare module '../../core/panels' {
  interface Panels {
    newLoseBox: newLoseBox;
  }
}

export const DEFEAT: TextKey = 'AutoTrans.D3005014';

interface Defeat {
  /** What a boss has lost who still stands: nobody beats him in one fight. */
  bossDamage?: number;
}

/** Tells of a defeat, and where to grow stronger. It stays until the player taps. */
export class newLoseBox extends newCopyTipsBox<Defeat> {
  titleLabel!: Label;
  /** The buttons that lead there. */
  layoutNode!: Node;

  override getAnimation(): string {
    return 'lose';
  }

  override initData({ bossDamage = 0 }: Defeat = {}): void {
    this.stopTimers();
    const damage = phrase(['伤害 {0}', '傷害 {0}', 'Damage {0}']);
    if (bossDamage > 0) this.titleLabel.text = CommonData.replaceStr(damage, bossDamage);
    else this.titleLabel.textKey = DEFEAT;
    this.tipsLabel.text = phrase('AutoTrans.3002034');
    this.layoutNode.active = false;
    this.after(0.35, this.showWays);
  }

  /** Follows a row of `SkipData`. */
  onGoto(_button: Button, jump: string): void {
    MissionCommon.goToScene(Number(jump), null, this);
  }

  onClickTest(): void {
    this.open({});
  }

  private showWays(): void {
    this.layoutNode.active = true;
  }
}
