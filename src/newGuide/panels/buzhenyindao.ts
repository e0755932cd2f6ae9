import { Component, type DragonBones, type Point } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    buzhenyindao: buzhenyindao;
  }
}

/** Shows how to put a monster into the line-up. */
export class buzhenyindao extends Component {
  aniNode!: DragonBones;

  /** Begins at a place in the world, and goes on. */
  async open({ x, y }: Point): Promise<void> {
    const { node } = this.aniNode;
    this.node.active = true;
    const place = node.parent!.fromWorld(x, y);
    node.moveTo(place.x, place.y);
    this.aniNode.play('yindao', { loop: true });
  }
}
