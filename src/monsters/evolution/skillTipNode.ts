import { Component, type Label, type Node, type Sprite } from '#engine';
import type { EvolutionNode } from '../../core/CommonData/state';
import type { DnaGain } from './DnaGain';
import { costOf, dnaRow, valuesOf } from './dna';

/** Tells about a small node, and lets it rise. */
export class skillTipNode extends Component {
  sp!: Sprite;
  /** The signs of the small nodes, in their order. */
  spriteFrameList: string[] = [];
  gain!: DnaGain;
  price!: Node;
  needMoney!: Label;
  upBtn!: Node;

  initData({ skillData: node, Type }: EvolutionNode): void {
    const row = dnaRow(node);
    this.sp.image = this.spriteFrameList[Type - 1] ?? '';
    this.gain.initData(node);
    const cost = row && !valuesOf(row, node.EvolveLv).isLast ? costOf(row, node.EvolveLv) : undefined;
    this.needMoney.text = cost ?? '';
    this.price.active = cost !== undefined;
    this.upBtn.active = cost !== undefined;
  }
}
