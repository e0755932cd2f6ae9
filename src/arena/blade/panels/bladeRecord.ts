import type { Node } from '#engine';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { BladeRecordRow } from '../records';

/** The player's battles in the blade arena. */
export class bladeRecord extends ListLayer<BladeRecordRow> {
  /** Says that there were none. */
  nothing!: Node;

  initData(records: readonly BladeRecordRow[]): void {
    this.nothing.active = records.length === 0;
    this.setAllMonster(records);
  }
}
