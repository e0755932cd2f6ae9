import { Component, type Label, type Node, type Sprite } from '#engine';

const GOOD = '#23f013';
const BAD = '#ff0000';

/** A condition for a building's next level, and whether the player meets it. */
export class bulidtext extends Component {
  sp!: Sprite;
  leftLab!: Label;
  icon!: Sprite;
  midLabe!: Label;
  /** The ground of the value. */
  bg!: Node;
  /** The marks of a condition that is met, and of one that is not. */
  spSpriteFrame: string[] = [];

  /** Kind 3 is a price, 4 tells something that is always met. */
  set_content(kind: 1 | 2 | 3 | 4, isMet: boolean, caption: string, value: string | number): void {
    this.icon.node.active = kind === 3;
    this.bg.active = kind !== 4 && value !== '';
    this.sp.image = this.spSpriteFrame[isMet ? 0 : 1] ?? '';
    this.leftLab.color = isMet ? '#FFFFFF' : BAD;
    this.midLabe.color = isMet ? GOOD : BAD;
    this.leftLab.text = caption;
    this.midLabe.text = value;
  }
}
