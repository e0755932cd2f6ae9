import { Component, type Node } from '#engine';

/** Which share of its way it would make in a second if it kept its first speed. */
const HASTE = 16;

/** A sheet of parchment that is as high as what is written on it: it unrolls, and rolls up again. */
export class Sheet extends Component {
  /** What is written on it. */
  text!: Node;
  /** The most of that which shows. */
  longest = Number.POSITIVE_INFINITY;
  /** Above and below the text, together. */
  margin = 0;
  /** What stays at its upper edge, and at its lower one. */
  above: Node[] = [];
  below: Node[] = [];

  override onEnable(): void {
    this.unroll(this.margin);
  }

  override update(seconds: number): void {
    const { node, text, longest, margin } = this;
    const height = margin + (text.active ? Math.min(longest, text.height) : 0);
    const way = height - node.height;
    if (way !== 0) this.unroll(Math.abs(way) < 1 ? height : node.height + way * Math.min(1, seconds * HASTE));
  }

  private unroll(height: number): void {
    const grown = (height - this.node.height) / 2;
    for (const node of this.above) node.y += grown;
    for (const node of this.below) node.y -= grown;
    this.node.height = height;
  }
}
