import { Component, type Spine } from '#engine';

/** The button that takes a monster to its next form, or, where there is none, breaks through to the next page. */
export class EvolutionBtn extends Component {
  /** What it looks like in either case. */
  jinhua!: Spine;
  tupo!: Spine;

  private look: Spine | null = null;

  initData(hasNextForm: boolean): void {
    const { jinhua, tupo } = this;
    jinhua.node.active = hasNextForm;
    tupo.node.active = !hasNextForm;
    this.look = hasNextForm ? jinhua : tupo;
    this.showState();
  }

  async showState(): Promise<void> {
    const { look } = this;
    await look?.play('animation1');
    look?.play('animation2', { loop: true });
  }

  /** Settles when it has broken through. */
  showToPo(): Promise<void> {
    return this.tupo.play('animation3');
  }
}
