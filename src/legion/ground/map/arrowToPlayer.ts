import type { Node } from '#engine';
import { WayBack } from '../../../ui/controls/WayBack';

/** Points back to the figure when that has gone out of sight. */
export class arrowToPlayer extends WayBack {
  onClickFunc = (): void => {};

  private target: Node | null = null;

  setTarget(target: Node): void {
    this.target = target;
  }

  onClickArrow(): void {
    this.onClickFunc();
  }

  override update(): void {
    if (this.target) this.point(this.node.toWorld(), this.target.toWorld(), Math.floor);
  }
}
