import { type Clips, Component, type Node } from '#engine';

/** The arrows at a fork, of which the player taps one. */
export class dirItem extends Component {
  /** By direction. */
  stepsps: Node[] = [];
  clips!: Clips;

  onShowSp(directions: readonly number[]): void {
    for (const [direction, arrow] of this.stepsps.entries()) arrow.active = directions.includes(direction);
    this.clips.play('jiantoufaxiang');
  }
}
