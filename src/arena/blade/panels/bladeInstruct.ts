import { allRows } from '../../../core/tables/tables';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { BladeBracketRow } from '../records';

/** What all places of the blade arena are paid. */
export class bladeInstruct extends ListLayer<BladeBracketRow> {
  initData(): void {
    this.setAllMonster(allRows('bladeRankData'));
  }
}
