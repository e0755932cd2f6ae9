import { Component, type Label } from '#engine';

/** Tells the power of a monster. */
export class ShowZhanliNode extends Component {
  label!: Label;

  setZhanLi(power: number): void {
    this.label.text = power;
  }
}
