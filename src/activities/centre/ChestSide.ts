import { type Clips, Component, type Label, type Node, type Sprite } from '#engine';

/** One of the two looks of a chest's row: it stands at the left edge of the path, or at the right one. */
export class ChestSide extends Component {
  chest!: Sprite;
  hop!: Clips;
  sun!: Clips;
  goalLabel!: Label;
  /** Leads to the next chest. */
  trail!: Node;
  goods!: Node;

  /** A chest that can be opened cannot keep still. */
  setWaiting(waits: boolean): void {
    this.sun.node.active = waits;
    for (const clips of [this.sun, this.hop]) {
      if (waits) clips.play();
      else clips.stop();
    }
    if (!waits) this.hop.node.y = 0;
  }
}
