import type { Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { LegionRightRow } from '../../../core/tables/rows';
import { BoxRow } from '../../../ui/lists/BoxRow';
import { roles } from './roles';

/** A right, with a tick for each role that has it. */
export class btvpTableViewCell extends BoxRow<LegionRightRow> {
  nameLable!: Label;
  /** A tick for each of the `roles`. */
  nodeList: readonly Node[] = [];

  override initData(right: LegionRightRow): void {
    this.nameLable.text = CommonData.set_lg_func(right.nameid);
    for (const [index, { column }] of roles.entries()) this.nodeList[index]!.active = right[column] === 1;
  }
}
