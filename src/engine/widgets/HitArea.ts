import { Component } from '../tree/component';
import type { Point } from '../tree/geometry';

/** Gives its node a shape for touches in place of its rectangle. What lies below gets those beside it. */
export class HitArea extends Component {
  /** The corners, measured from the node's anchor. */
  points: Point[] = [];
}
