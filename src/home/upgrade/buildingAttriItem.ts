import { Component, type Label } from '#engine';

/** What a building has now, and what it has after the next level. */
export class buildingAttriItem extends Component {
  label1!: Label;
  label2!: Label;
  label3!: Label;

  initData(name: string, now: string, then: string): void {
    this.label1.text = name;
    this.label2.text = now;
    this.label3.text = then;
  }
}
