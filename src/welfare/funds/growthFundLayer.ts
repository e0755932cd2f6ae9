import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { GrowthFundRow } from '../records';
import { FundPage } from './FundPage';

/** Pays diamonds as the player rises in level. */
export class growthFundLayer extends FundPage<GrowthFundRow> {
  protected readonly tab = 4;
  protected readonly product = 50001;
  protected readonly title = 'Chengzhangjijinwenben';

  protected rowOf(id: number): GrowthFundRow | undefined {
    return tables.growthFundData[id];
  }

  protected unit(): string {
    return phrase(['钻石', '鑽石', 'diamonds']);
  }
}
