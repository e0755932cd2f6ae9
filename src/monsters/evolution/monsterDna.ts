import { animate, Component, type Node, stopMotions, to } from '#engine';
import type { DnaNode } from '../../core/records';
import { LAST_LEVEL } from './dna';
import type { monsterDNASkillItem } from './monsterDNASkillItem';

/** How far from the middle the small nodes come from. */
const AWAY = 180;

/** A page of evolution. Its big node opens when the small ones have come to their end. */
export class monsterDna extends Component {
  small: monsterDNASkillItem[] = [];
  big!: monsterDNASkillItem;
  /** Stands for the big node until then. */
  skill5_1!: Node;

  /** Where the small nodes belong. */
  private homes: number[] = [];

  override onLoad(): void {
    this.homes = this.small.map(({ node }) => node.x);
  }

  /** `risen` is the node that has just gained a level, if it was one of this page. */
  initData(
    nodes: readonly DnaNode[],
    risen: number | null,
    onTap: (item: monsterDNASkillItem) => void,
  ): void {
    for (const [index, item] of [...this.small, this.big].entries()) {
      const node = nodes[index];
      if (!node) continue;
      item.initData(node);
      item.setfunc(onTap);
      if (node.Id === risen) item.celebrate();
    }
    const isOpen = this.small.every(({ data }) => data.EvolveLv >= LAST_LEVEL);
    this.big.node.active = isOpen;
    this.skill5_1.active = !isOpen;
    if (isOpen && this.small.some(({ data }) => data.Id === risen)) this.big.celebrate();
  }

  /** The small nodes come in from both sides. */
  runA(): void {
    for (const [index, { node, lefyOrRigth }] of this.small.entries()) {
      stopMotions(node);
      node.x = lefyOrRigth === 0 ? -AWAY : AWAY;
      animate(node, to(0.3, { x: this.homes[index]! }, 'quadOut'));
    }
  }
}
