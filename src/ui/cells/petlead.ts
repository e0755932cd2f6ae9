import { Clips, Component, contains, type Node, Sprite, type Touch } from '#engine';
import { showPicture } from './refill';

/** Explains in a picture how monsters line up. A touch on the picture closes it. */
export class petlead extends Component {
  bg!: Node;

  override onLoad(): void {
    this.node.on('touchStart', this.onTouchStart, this);
  }

  override onEnable(): void {
    this.bg.need(Clips).play('showBoxAnimation');
    showPicture(this.bg.need(Sprite), 'homeScene/petlead');
  }

  async close_box(): Promise<void> {
    await this.bg.need(Clips).play('hiddenBoxAnimation');
    this.node.active = false;
  }

  private onTouchStart(touch: Touch): void {
    touch.stop();
    const { x, y } = this.node.fromWorld(touch.x, touch.y);
    if (contains(this.bg.box, x, y)) this.close_box();
  }
}
