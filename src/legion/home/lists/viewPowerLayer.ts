import type { LegionRightRow } from '../../../core/tables/rows';
import { allRows } from '../../../core/tables/tables';
import { joinLayer } from './joinLayer';

/** What the members of each role may do. */
export class viewPowerLayer extends joinLayer<LegionRightRow> {
  initData(): void {
    const rights = allRows('GroupPowerData');
    this.setAllMonster(rights.toSorted((a, b) => a.sort - b.sort));
  }
}
