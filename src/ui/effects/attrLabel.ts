import { Component, Label } from '#engine';

/** An attribute: its name, on this node, and its value. */
export class attrLabel extends Component {
  set_content(name: string, value: string | number): void {
    this.node.need(Label).text = name;
    this.node.at('numberLabel', Label).text = value;
  }

  set_color(): void {
    this.node.need(Label).color = '#ffea01';
  }
}
