import type { Node } from '#engine';
import { readList } from '../../core/tables/tables';
import { showGift } from '../goods';
import { GiftState, type GrowthFundRow } from '../records';
import { type FundEntry, FundItem } from './FundItem';

/** Up to this level a row has a second reward. */
const haveMuch = 35;

export class growthFundItem extends FundItem<GrowthFundRow> {
  addItemLayer!: Node;
  Item2!: Node;

  protected readonly tab = 4;
  protected readonly condition = ['冒险者\n达到{0}级', '冒險者\n達到{0}級', 'Reach\nlevel {0}'] as const;

  override initData(entry: FundEntry<GrowthFundRow>): void {
    super.initData(entry);
    this.addItemLayer.active = entry.GrowUpFundLv <= haveMuch;
    const isTaken = entry.State === GiftState.claimed;
    showGift(this.Item2, this.FactoryItem, readList(entry.cfg.getgoods2), isTaken);
  }
}
