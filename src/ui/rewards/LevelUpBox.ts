import { animate, Component, type Label, type Node, type Spine, stopMotions, to } from '#engine';
import { popIn } from '../effects/pop-in';

/** The base of the popups that celebrate a new level. A tap closes them. */
export abstract class LevelUpBox extends Component {
  /** The new level. */
  lv2!: Label;
  /** Opens with "animation1" and goes on with "animation2". */
  headFx!: Spine;
  levelBgNode!: Node;
  contentNode!: Node;

  private isHiding = false;
  private closed: (() => void) | null = null;

  abstract setData(level: number): void;

  /** Runs as soon as the player closes the popup. Stays for later levels too, until another one takes its place. */
  set_func(closed: (() => void) | null): void {
    this.closed = closed;
  }

  onClickClose(): void {
    if (this.isHiding) return;
    this.isHiding = true;
    animate(this.contentNode, to(0.1, { scale: 1.2 }), to(0.1, { scale: 0 }), () => {
      this.node.active = false;
    });
    this.closed?.();
  }

  /** Shows some level, for developers to look at. */
  onClickTest(): void {
    this.setData(71);
  }

  /** Shows the popup: first the effect, then the level. */
  protected appear(): void {
    const { contentNode, headFx } = this;
    this.node.active = true;
    this.isHiding = false;
    // It may still be on its way out.
    stopMotions(contentNode);
    contentNode.scale = 1;
    headFx.play('animation1').then(() => headFx.play('animation2', { loop: true }));
    this.springUp(this.levelBgNode, 0.5);
    this.springUp(this.lv2.node, 0.7);
  }

  protected springUp(node: Node, delay: number): void {
    stopMotions(node);
    popIn(node, delay);
  }
}
