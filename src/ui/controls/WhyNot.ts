import { Button, Component, type TextKey, type Touch } from '#engine';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';

/** Tells why the button on its node does not react, when the player taps it while it rests. */
export class WhyNot extends Component {
  reason!: TextKey;

  private isResting = false;

  override onEnable(): void {
    this.node.on('touchStart', this.begin, this);
    this.node.on('touchEnd', this.tell, this);
  }

  override onDisable(): void {
    this.node.off('touchStart', this.begin, this);
    this.node.off('touchEnd', this.tell, this);
  }

  private begin(touch: Touch): void {
    this.isResting = !this.node.need(Button).interactable;
    if (this.isResting) touch.stop();
  }

  /** A tap that has just been answered may have set the button to rest. */
  private tell(touch: Touch): void {
    if (!this.isResting) return;
    touch.stop();
    toast(this, phrase(this.reason));
  }
}
