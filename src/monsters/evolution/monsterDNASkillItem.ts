import { Component, type ProgressBar, type Spine } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import type { DnaNode } from '../../core/records';
import { LAST_LEVEL, PAGE } from './dna';

/** A node on a page of evolution. */
export class monsterDNASkillItem extends Component {
  /** Its place on the page, from 1 on; the last one is the big node. */
  Type = 1;
  /** On which side of it there is room for a tip: 0 right, 1 left. */
  lefyOrRigth = 0;
  pro!: ProgressBar;
  /** Plays when the node has risen. */
  spine!: Spine;

  data!: DnaNode;
  private onTap: ((item: monsterDNASkillItem) => void) | null = null;

  initData(node: DnaNode): void {
    this.data = node;
    this.pro.progress = node.EvolveLv / (this.Type === PAGE ? 1 : LAST_LEVEL);
  }

  setfunc(react: (item: monsterDNASkillItem) => void): void {
    this.onTap = react;
  }

  async celebrate(): Promise<void> {
    this.spine.node.active = true;
    AudioMng.running.playEvolutionItem();
    await this.spine.play('animation');
    this.spine.node.active = false;
  }

  onSkillItemClick(): void {
    this.onTap?.(this);
  }
}
