import { Component, type Label, type Node, type Sprite } from '#engine';
import type { EvolutionNode } from '../../core/CommonData/state';
import { listedPictures } from '../../ui/cells/refill';
import type { DnaGain } from './DnaGain';
import { costOf, dnaRow } from './dna';

/** Tells about a small node, and lets it rise. */
export class skillTipNode extends Component {
  static readonly needs = listedPictures;

  sp!: Sprite;
  /** The signs of the small nodes, in their order. */
  spriteFrameList: string[] = [];
  gain!: DnaGain;
  /** The price. */
  needMoney!: Label;
  upBtn!: Node;

  initData({ skillData: node, Type }: EvolutionNode): void {
    const row = dnaRow(node);
    this.sp.image = this.spriteFrameList[Type - 1] ?? '';
    this.gain.initData(node);
    const cost = row && costOf(row, node.EvolveLv);
    this.needMoney.text = cost ?? '';
    this.upBtn.active = cost !== undefined;
  }
}
