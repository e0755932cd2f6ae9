import { Component, type RichText } from '#engine';

declare module '../../core/panels' {
  interface Panels {
    lowPromptBox: lowPromptBox;
  }
}

/** The most signs that can be read in a second. */
const SHORT = 20;

/** The toast: one line for the player, for a second unless it takes longer to read. */
export class lowPromptBox extends Component {
  label!: RichText;

  /** Shows a rich text in place of the last one. */
  set_label_content(text: string, seconds = text.length > SHORT ? 3 : 1): void {
    this.node.active = true;
    this.label.text = text;
    this.stopTimer(this.hiddenNode);
    this.after(seconds, this.hiddenNode);
  }

  hiddenNode(): void {
    this.node.active = false;
  }
}
