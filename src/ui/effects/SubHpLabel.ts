import { type Clips, Component, type Label } from '#engine';
import { putBack } from './pool';

/** How the letters of a number look. */
type Font = Pick<Label, 'color' | 'outlineColor'>;

/** A number that floats up from a unit and is gone. */
export class SubHpLabel extends Component {
  label!: Label;
  ani!: Clips;
  fontlist: Font[] = [];

  /** Damage. */
  init(text: string | number): void {
    this.show(text, 0, 35);
  }

  /** Healing, and experience. */
  init2(text: string | number): void {
    this.show(text, 1, 35);
  }

  /** A critical hit. */
  init3(text: string | number): void {
    this.show(text, 2, 40);
  }

  /** A hit by a star skill. */
  init4(text: string | number): void {
    this.show(text, 3, 45);
  }

  onFinish(): void {
    putBack(this.node);
  }

  private show(text: string | number, font: number, size: number): void {
    Object.assign(this.label, this.fontlist[font], { size, text });
    // A float that is interrupted by a new one has no end.
    this.ani.play().then(() => this.onFinish());
  }
}
