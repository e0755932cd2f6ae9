import { Component, type Label } from '#engine';

/** Tells about what the player has tapped. Its owner places it, shows it and hides it. */
export class playerInfoBox extends Component {
  label!: Label;

  initData(text: string): void {
    this.label.text = text;
  }
}
