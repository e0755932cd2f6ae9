import { Component, type RichText } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    lowPromptBox: lowPromptBox;
  }
}

const SECONDS = 1;

/** The toast: one line for the player, for a second. */
export class lowPromptBox extends Component {
  label!: RichText;

  /** Shows a rich text in place of the last one. */
  set_label_content(text: string): void {
    this.node.active = true;
    this.label.text = text;
    this.stopTimer(this.hiddenNode);
    this.after(SECONDS, this.hiddenNode);
  }

  hiddenNode(): void {
    this.node.active = false;
  }
}
