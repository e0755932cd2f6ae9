import { Component, contains, type Node, type Touch } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

/** Tells about the bonuses of the team. A touch beside it closes it. */
export class BuffInfo extends Component {
  bg!: Node;

  override onLoad(): void {
    this.node.on('touchStart', this.onTouch, this);
  }

  close_buffInfo(): void {
    if (!this.node.active) return;
    AudioMng.running.playCancel();
    this.node.active = false;
  }

  private onTouch(touch: Touch): void {
    touch.stop();
    if (!contains(this.bg.worldBox, touch.x, touch.y)) this.close_buffInfo();
  }
}
