import { Component, type Label, type Node, type Point } from '#engine';

/** Nearer than this, it is in sight; so many units are a metre. */
const [NEAR, METRE] = [360, 60];

/** Points to what has gone out of sight on a map, and tells how far away it is. */
export abstract class WayBack extends Component {
  disLabel!: Label;
  arrowNode!: Node;
  contentNode!: Node;

  /** The arrow is tapped. */
  abstract onClickArrow(): void;

  /** `whole` makes the metres a whole number. */
  protected point(from: Point, to: Point, whole: (metres: number) => number): void {
    const [x, y] = [to.x - from.x, to.y - from.y];
    const distance = Math.hypot(x, y);
    this.arrowNode.angle = (Math.atan2(-x, y) * 180) / Math.PI;
    this.disLabel.text = `${whole(distance / METRE)}m`;
    this.contentNode.active = distance >= NEAR;
  }
}
