import { Component, type Label, type Node } from '#engine';

/** Nearer than this, the figure is in sight. */
const NEAR = 360;

/** Units for each metre that it tells. */
const METRE = 60;

/** Points back to the figure when that has gone out of sight. */
export class arrowToPlayer extends Component {
  disLabel!: Label;
  arrowNode!: Node;
  contentNode!: Node;

  onClickFunc = (): void => {};

  private target: Node | null = null;

  setTarget(target: Node): void {
    this.target = target;
  }

  onClickArrow(): void {
    this.onClickFunc();
  }

  override update(): void {
    if (!this.target) return;
    const [own, other] = [this.node.toWorld(), this.target.toWorld()];
    const [x, y] = [other.x - own.x, other.y - own.y];
    const way = Math.hypot(x, y);
    this.contentNode.active = way >= NEAR;
    this.arrowNode.angle = (Math.atan2(-x, y) * 180) / Math.PI;
    this.disLabel.text = `${Math.floor(way / METRE)}m`;
  }
}
