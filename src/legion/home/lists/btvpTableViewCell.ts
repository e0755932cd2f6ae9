import type { Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { LegionRightRow } from '../../../core/tables/rows';
import { BoxRow } from '../../../ui/lists/BoxRow';

/** A right, with a tick for each role that has it. */
export class btvpTableViewCell extends BoxRow<LegionRightRow> {
  nameLable!: Label;
  /** Of the leader, officers, elites and members. */
  nodeList: readonly Node[] = [];

  override initData({ nameid, leader, officer, elite, member }: LegionRightRow): void {
    this.nameLable.text = CommonData.set_lg_func(nameid);
    for (const [index, may] of [leader, officer, elite, member].entries()) {
      this.nodeList[index]!.active = may === 1;
    }
  }
}
