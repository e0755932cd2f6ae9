import { Component, type DragonBones, type Label } from '#engine';
import { phrase } from '../../../texts/phrases';
import { bonuses } from './bonuses';

/** A bonus as a badge. It says what it is while a finger is on it. */
export class buffItem extends Component {
  /** Its place in `bonuses`. */
  iconType = 0;
  ani!: DragonBones;
  label!: Label;

  override onLoad(): void {
    this.ani.play(bonuses[this.iconType]!.animation, { loop: true });
    this.speak(false);
    this.node.on('touchStart', () => this.speak(true));
    this.node.on('touchEnd', () => this.speak(false));
    this.node.on('touchCancel', () => this.speak(false));
  }

  setString(percent: number): void {
    this.node.active = percent !== 0;
    this.label.text = `${phrase(bonuses[this.iconType]!.short)}+${percent}%`;
  }

  private speak(isTouched: boolean): void {
    this.label.node.active = isTouched;
  }
}
