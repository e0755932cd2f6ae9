import { Component, type Node } from '#engine';
import { lightStars } from '../../../ui/cells/stars';

/** The energy of a side: a sign for each unit of it. */
export class starItem extends Component {
  starNode!: Node;

  setStar(count: number): void {
    lightStars(this.starNode, count);
  }
}
