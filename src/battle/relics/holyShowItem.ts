import { animate, Component, type Node, type Sprite, to } from '#engine';
import type { RelicMark } from '../interfaces';

/** The mark of a relic that waits. It runs along its bar, and bursts when the relic acts. */
export class holyShowItem extends Component implements RelicMark {
  boneNode!: Node;
  icon!: Sprite;

  private barItem!: Node;
  private done = (): void => {};
  private istrigger = false;

  initData(relic: number, barItem: Node, done: () => void): void {
    Object.assign(this, { barItem, done, istrigger: false });
    this.icon.image = `sanItem/S_${relic}`;
    this.boneNode.active = false;
    this.node.scale = 1;
    this.showPer(0);
  }

  /** Moves it along its bar; at its end, 1, it bursts. */
  showPer(share: number, timescale = 1): void {
    const { node, barItem } = this;
    if (this.istrigger) return;
    // The enemy's bar is turned round.
    node.moveTo(barItem.x + barItem.scaleX * barItem.width * (share - 0.5), barItem.y);
    if (share < 1) return;
    this.istrigger = true;
    this.boneNode.active = true;
    animate(node, to(timescale, { scale: 1.33 }), this.done);
  }
}
