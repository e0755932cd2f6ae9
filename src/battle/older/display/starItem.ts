import { Component, type Node } from '#engine';

/** The energy of a side: a sign for each unit of it. */
export class starItem extends Component {
  starNode!: Node;

  setStar(count: number): void {
    this.starNode.children.forEach((star, index) => {
      star.active = index < count;
    });
  }
}
