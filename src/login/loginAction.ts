import { Component, type Node, type Spine } from '#engine';
import { KovData } from '../core/KovData';

declare module '../core/panels' {
  interface Panels {
    loginAction: loginAction;
  }
}

/** The opening story, told by pictures. */
export class loginAction extends Component {
  spine!: Spine;
  /** Tells the player that a tap speeds the story up. */
  jiaSuNode!: Node;
  /** The chapters, in their order. */
  animations = ['animation1', 'animation2', 'animation3', 'animation4', 'animation5', 'animation6'];

  private index = 0;
  private _func: (() => void) | null = null;

  override onLoad(): void {
    this.spine.end.push(() => this.goOn());
  }

  showAction(callback: () => void): void {
    this._func = callback;
    this.index = 0;
    this.node.active = true;
    this.spine.node.active = true;
    this.jiaSuNode.active = true;
    this.spine.speed = 1;
    this.playChapter();
  }

  /** Tells the first chapters only. Settles at their end. */
  async open(): Promise<void> {
    this.animations = ['animation1', 'animation2', 'animation3'];
    await KovData._set_loader_spineBone(this.spine, 'Spine/OP2/OP2', 'animation1', false);
    await new Promise<void>((done) => this.showAction(done));
  }

  private goOn(): void {
    if (this.index >= this.animations.length - 1) {
      this.onClickGoToNext();
      return;
    }
    this.index += 1;
    this.playChapter();
  }

  private playChapter(): void {
    this.spine.play(this.animations[this.index] ?? '');
  }

  onclickBg(): void {
    this.spine.speed = 3;
    this.jiaSuNode.active = false;
  }

  onClickGoToNext(): void {
    if (this._func) this._func();
    else this.node.active = false;
  }
}
