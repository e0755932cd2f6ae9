import { type Clips, Component, type Label } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { allRows } from '../../core/tables/tables';
import type { notice } from './notice';

/** Chooses the radar that runs on plain batteries, and says what its scans cost. */
export class normalRadar extends Component {
  protected readonly kind: number = 1;

  panel!: notice;
  /** Lets the panel spring up. */
  notice!: Clips;
  oneCount!: Label;
  tenCount!: Label;

  choose(): void {
    AudioMng.running.playButton();
    if (this.panel.radar?.kind === this.kind) return;
    this.panel.open(this.kind);
    const { OneCost, TenCost } = this.getChouGuaiCost(this.kind);
    this.oneCount.text = OneCost;
    this.tenCount.text = TenCost;
    this.notice.play('notice');
  }

  getChouGuaiCost(kind: number): { OneCost: number; TenCost: number } {
    const cost = { OneCost: 0, TenCost: 0 };
    for (const row of allRows('monsterGLData')) {
      if (row.kinds !== kind) continue;
      const amount = row.liCost || row.heCost || row.diaCost;
      if (row.count === 1) cost.OneCost = amount;
      if (row.count === 2) cost.TenCost = amount;
    }
    return cost;
  }
}
