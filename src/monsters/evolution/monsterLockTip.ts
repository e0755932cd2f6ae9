import { Component, type Label, type Sprite } from '#engine';

/** A condition that opens the path of evolution. */
export class monsterLockTip extends Component {
  /** The sign of a condition that is not met, and of one that is. */
  stFrame: string[] = [];
  st!: Sprite;
  strTip!: Label;

  initData(text: string, isMet: boolean): void {
    this.strTip.text = text;
    this.strTip.color = isMet ? '#757f9a' : '#193247';
    this.st.image = this.stFrame[isMet ? 1 : 0] ?? '';
  }
}
