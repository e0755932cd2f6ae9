import { Component, type Spine } from '#engine';

/** The highest face of a die. */
const FACES = 6;

/** The dice as they tumble over the board. */
export class shaizi extends Component {
  shaiziSke!: Spine;

  /** Shows what was rolled: one value, or two. */
  playByNum(values: readonly number[]): void {
    const [first = 1] = values;
    const faces = first > FACES ? [FACES, first - FACES] : values;
    const { node, shaiziSke } = this;
    node.active = true;
    this.stopTimers();
    shaiziSke.speed = 1.5;
    this.roll(faces);
  }

  private async roll(faces: readonly number[]): Promise<void> {
    const { shaiziSke } = this;
    this.showFaces(faces);
    await shaiziSke.play(`animation${Math.min(2, faces.length)}`);
    shaiziSke.speed = 0;
    // A skeleton that has come meanwhile knows nothing of them.
    this.showFaces(faces);
    this.after(0.5, this.hide);
  }

  private showFaces([first = 1, second]: readonly number[]): void {
    const [one, other] = second === undefined ? [null, first] : [first, second];
    if (one !== null) this.shaiziSke.attach('s_1', `s_${one}`);
    this.shaiziSke.attach('s_6', `s_${other}`);
  }

  private hide(): void {
    this.node.active = false;
  }
}
