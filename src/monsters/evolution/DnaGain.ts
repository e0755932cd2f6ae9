import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { DnaNode } from '../../core/records';
import type { growUpAttri } from '../../ui/monsters/growUpAttri';
import type { DnaValue } from '../tables';
import { dnaRow, valuesOf } from './dna';

/** Tells about a node: its name and level, what it does, and what the next level would do. */
export class DnaGain extends Component {
  skillName!: Label;
  skillLv!: Label;
  /** Shows the next level. */
  next!: Node;
  upLabel!: Label;
  growUpAttri!: growUpAttri;

  initData(node: DnaNode): void {
    const row = dnaRow(node);
    this.node.active = row !== undefined;
    if (!row) return;
    const { EvolveLv: level } = node;
    const { now, next, isLast } = valuesOf(row, level);
    this.skillName.text = CommonData.set_lg_func(row.NameId);
    this.skillLv.text = `Lv.${level}`;
    this.upLabel.text = level + 1;
    this.next.active = !isLast;
    const { growUpAttri: line } = this;
    const suffix = now.Type === PERCENT ? '%' : '';
    line.initData3(CommonData.set_lg_func(row.desValue1Id), amount(now), amount(next), suffix);
    line.value2.node.active = !isLast;
    line.node.at('ui_icon_jhlv').active = !isLast;
  }
}

const PERCENT = 2;

/** As the line takes it, in ten-thousandths. */
function amount({ Value, Type }: DnaValue): number {
  return (Value * 10000) / (Type === PERCENT ? 1 : CommonData.getUpLevelAtt());
}
