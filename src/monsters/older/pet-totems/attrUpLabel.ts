import { Component, Label, type Node } from '#engine';

/** A line that compares an attribute before and after. */
export class attrUpLabel extends Component {
  label1!: Label;
  label2!: Label;
  /** What it is now. */
  label3!: Node;

  initData(name: string, value: string): void {
    this.label1.text = name;
    this.label2.text = value;
    this.label3.active = false;
  }

  set_label3_count(text: string): void {
    this.label3.active = true;
    this.label3.at('value', Label).text = text;
  }
}
