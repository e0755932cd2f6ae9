import type { LegionRightRow } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { joinLayer } from './joinLayer';

/** What the members of each role may do. */
export class viewPowerLayer extends joinLayer<LegionRightRow> {
  initData(): void {
    const rights = Object.values(tables.GroupPowerData).filter((row) => row !== undefined);
    this.setAllMonster(rights.toSorted((a, b) => a.sort - b.sort));
  }
}
