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
    const [first = 1, second] = faces;
    await shaiziSke.play(`animation${second === undefined ? 1 : 2}`);
    shaiziSke.speed = 0;
    if (second === undefined) shaiziSke.attach('s_6', `s_${first}`);
    else {
      shaiziSke.attach('s_1', `s_${first}`);
      shaiziSke.attach('s_6', `s_${second}`);
    }
    this.after(0.5, this.hide);
  }

  private hide(): void {
    this.node.active = false;
  }
}
