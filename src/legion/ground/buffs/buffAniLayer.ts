import { animate, Component, type DragonBones, type Node, type Point, Sprite, to } from '#engine';

/** Seconds. */
const FLIGHT = 1;

/** A power pops out of its offer, flies to its button and pops once more. */
export class buffAniLayer extends Component {
  bone!: DragonBones;
  /** The power's own picture. */
  icon!: Sprite;

  private isPlaying = false;

  /** Calls back when the power sets out. While another one still flies it has no flight, and its offer can close at once. */
  doPlay(from: Node, to: Node, done: () => void): void {
    if (this.isPlaying) done();
    else this.fly(from, to, done);
  }

  private async fly(from: Node, target: Node, done: () => void): Promise<void> {
    const { bone } = this;
    const end = this.placeOf(target);
    this.isPlaying = true;
    this.icon.image = from.need(Sprite).image;
    Object.assign(bone.node, this.placeOf(from));
    await bone.play('hdbuff');
    done();
    bone.play('feixing', { loop: true });
    await animate(bone.node, to(FLIGHT, end, 'sineInOut'));
    await bone.play('hdbuff');
    this.isPlaying = false;
    this.node.active = false;
  }

  private placeOf(node: Node): Point {
    const { x, y } = node.toWorld();
    return this.node.fromWorld(x, y);
  }
}
