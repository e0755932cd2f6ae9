import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { Contribution } from '../../records';
import { RankedRow } from './RankedRow';

/** What a member has given. */
export class btContriTabelViewCell extends RankedRow<Contribution> {
  nameLabel!: Label;
  /** Of the day, of the week, ever. */
  contriLabels: readonly Label[] = [];

  override initData({ NickName, DayConb, WeekConb, TotalConb }: Contribution): void {
    this.nameLabel.text = NickName;
    for (const [index, amount] of [DayConb, WeekConb, TotalConb].entries()) {
      this.contriLabels[index]!.text = CommonData.toThousands(amount);
    }
  }
}
