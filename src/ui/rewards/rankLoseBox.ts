import type { Label, Node } from '#engine';
import type { BattleResultReply } from '../../core/records';
import { newCopyTipsBox } from './newCopyTipsBox';

declare module '../../core/panels' {
  interface Panels {
    rankLoseBox: rankLoseBox;
  }
}

/** Tells of a defeat in the rank arena, and the rank that is left. */
export class rankLoseBox extends newCopyTipsBox<BattleResultReply> {
  rankLabel!: Label;
  divNode!: Node;

  override getAnimation(): string {
    return 'lose';
  }

  override initData({ EndRank = 0 }: BattleResultReply): void {
    this.rankLabel.text = EndRank;
    this.divNode.active = false;
    this.after(0.35, this.showRank);
  }

  onClickTest(): void {
    this.open({ EndRank: 447 });
  }

  private showRank(): void {
    this.divNode.active = true;
  }
}
