import type { FundRow } from '../records';
import { FundItem } from './FundItem';

export class monsterFundItem extends FundItem<FundRow> {
  protected readonly tab = 5;
  protected readonly condition = ['登入\n第{0}天', '登入\n第{0}天', 'Day {0}\nof play'] as const;
}
