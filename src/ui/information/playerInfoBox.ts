import { Component, type Label } from '#engine';

/** Tells about what the player presses. */
export class playerInfoBox extends Component {
  label!: Label;

  initData(text: string): void {
    this.label.text = text;
  }

  showAt(x: number, text: string): void {
    this.node.active = true;
    this.node.x = x;
    this.initData(text);
  }

  hide(): void {
    this.node.active = false;
  }
}
