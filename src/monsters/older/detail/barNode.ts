import { Component, type Node } from '#engine';

/** One height in the bar that tells how high a monster flies, or how high it reaches. */
export class barNode extends Component {
  barSp!: Node;
  barSpBack!: Node;

  setState(isLit: boolean): void {
    this.barSp.active = isLit;
    this.barSpBack.active = !isLit;
  }
}
