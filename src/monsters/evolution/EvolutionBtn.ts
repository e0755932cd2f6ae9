import { Component, type Spine } from '#engine';

/** The button that takes a monster to its next form, or, where there is none, breaks through to the next page. */
export class EvolutionBtn extends Component {
  /** What it looks like in either case. */
  jinhua!: Spine;
  tupo!: Spine;

  private look: Spine | null = null;
  private interrupt = (): void => {};

  initData(hasNextForm: boolean): void {
    const { jinhua, tupo } = this;
    jinhua.node.active = hasNextForm;
    tupo.node.active = !hasNextForm;
    this.look = hasNextForm ? jinhua : tupo;
    this.showState();
  }

  async showState(): Promise<void> {
    const { look } = this;
    this.interrupt();
    await look?.play('animation1');
    look?.play('animation2', { loop: true });
  }

  /** Tells whether it has broken through: before that the player may have turned to something else. */
  showToPo(): Promise<boolean> {
    return new Promise((settle) => {
      this.interrupt = () => settle(false);
      this.tupo.play('animation3').then(() => settle(true));
    });
  }
}
