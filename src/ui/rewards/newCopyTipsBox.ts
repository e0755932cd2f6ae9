import {
  animate,
  bringNews,
  Component,
  type Label,
  type Node,
  type Spine,
  scenes,
  stopMotions,
  to,
} from '#engine';
import { popIn } from '../effects/pop-in';
import { closingHint } from './closing-hint';

/**
 * The base of the boxes that tell a result: they count down and close by themselves, unless the player taps first.
 * `open` settles when the box closes; what `setCallBack` was given runs when it has gone.
 */
export abstract class newCopyTipsBox<Result = void> extends Component {
  /** The effect behind the title. */
  headFx!: Spine;
  contentNode!: Node;
  /** Tells how long the box stays. */
  tipsLabel!: Label;
  waitTime = 5;
  /** It is on its way out. */
  _hideAniState = false;

  private secondsLeft = 0;
  private closed: (() => void) | null = null;
  private settle: () => void = () => {};

  /** What the box is called among animations. */
  getAnimation(): string {
    return 'None';
  }

  /** Shows the result. */
  initData(_result: Result): void {}

  /** Runs as soon as the box begins to close. */
  onCloseFunc(): void {}

  /** Stays for later openings too, until another one takes its place. */
  setCallBack(closed: (() => void) | null): void {
    this.closed = closed;
  }

  _NodeScaleAppearAni(node: Node, delay: number, scale?: number): Promise<void> {
    return popIn(node, delay, scale);
  }

  _playShowAni(): void {
    const { contentNode, headFx } = this;
    // It may still be on its way out.
    stopMotions(contentNode);
    contentNode.scale = 1;
    const shown = headFx.play('animation');
    if (headFx.node.name === 'get_word') shown.then(() => headFx.play('loop', { loop: true }));
  }

  _playHideAni(): void {
    animate(this.contentNode, to(0.1, { scale: 1.1 }), to(0.1, { scale: 0 }), () => {
      this.node.active = false;
      this.closed?.();
    });
  }

  open(result: Result): Promise<void> {
    // The last result may still show: who waits for its end would wait for ever.
    this.settle();
    this.node.active = true;
    bringNews(this.node);
    this._hideAniState = false;
    this._playShowAni();
    this._startCountDown();
    this.initData(result);
    return new Promise((settle) => {
      this.settle = settle;
    });
  }

  _stopCountDown(): void {
    this.stopTimer(this._scheduleCountDown);
  }

  _startCountDown(): void {
    this._stopCountDown();
    this.secondsLeft = this.waitTime;
    this._scheduleCountDown();
    this.every(1, this._scheduleCountDown);
  }

  _scheduleCountDown(): void {
    // Nobody has seen it yet.
    if (scenes.running.find('Canvas/loadNodeT/loading')?.shown) return;
    if (this.secondsLeft < 0) {
      this.onClickClose();
      return;
    }
    this.tipsLabel.text = closingHint(this.secondsLeft);
    this.secondsLeft -= 1;
  }

  onClickClose(): void {
    if (this._hideAniState) return;
    this._hideAniState = true;
    // What hears of the end may open the box anew.
    const { settle } = this;
    this._playHideAni();
    this.onCloseFunc();
    settle();
  }

  override onDisable(): void {
    this._stopCountDown();
    this.settle();
  }
}
