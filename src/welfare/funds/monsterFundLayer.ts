import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { FundRow } from '../records';
import { FundPage } from './FundPage';

/** Pays on the days on which the player comes. */
export class monsterFundLayer extends FundPage<FundRow> {
  protected readonly tab = 5;
  protected readonly product = 50002;
  protected readonly title = 'Guaisoujijinwenben';

  protected rowOf(id: number): FundRow | undefined {
    return tables.monsterFundData[id];
  }

  protected unit(): string {
    return phrase(['天', '天', 'days']);
  }
}
