import { animate, Component, type Node, to } from '#engine';
import { fallingSun } from './fallingSun';

/** The ground, on which suns that nobody has caught melt away. */
export class sunCollectGround extends Component {
  /** Holds the suns. */
  suns!: Node;

  /** Suns that have come down. They can still be caught while they fade. */
  readonly Contacted = new Set<Node>();

  override update(): void {
    const { y, height } = this.node;
    for (const sun of this.suns.children) {
      if (!sun.get(fallingSun) || this.Contacted.has(sun)) continue;
      if (sun.y - sun.height / 2 <= y + height / 2) this.onBeginContact(sun);
    }
  }

  onBeginContact(sun: Node): void {
    this.Contacted.add(sun);
    animate(sun, to(1, { opacity: 0 }), () => sun.destroy());
  }
}
