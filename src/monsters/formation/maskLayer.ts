import { Component, contains, type Node, type Touch } from '#engine';
import type { newBuzhengLayer1 } from './newBuzhengLayer1';

/** Lies over the dialog while the tutorial wants it: touches reach the dialog through one hole only. */
export class maskLayer extends Component {
  /** The hole. Without a size it is closed. */
  maskRect!: Node;
  ownSide!: newBuzhengLayer1;

  override onLoad(): void {
    for (const kind of ['touchStart', 'touchMove', 'touchEnd'] as const)
      this.node.on(kind, this.onTouch, this);
  }

  private onTouch(touch: Touch): void {
    const { width, height, worldBox } = this.maskRect;
    if (width > 0 && height > 0 && contains(worldBox, touch.x, touch.y)) touch.letThrough();
    else if (touch.kind === 'touchEnd') this.ownSide.clearPicks();
  }
}
