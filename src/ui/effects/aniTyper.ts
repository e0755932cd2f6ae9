import { Component, Label } from '#engine';

/** Types a text into the label of its node. */
export class aniTyper extends Component {
  /** Seconds for a sign. */
  typeSpeed = 0.5;
  targetStr = '';
  /** Where the next sign stands in the text. */
  index = 0;
  /** From the start of a text until it has been complete for one step. */
  isTyping = false;
  /** What happens after each sign. */
  _onTyping: () => void = () => {};

  /** Seconds since the last step. The first one comes at once. */
  private updateInterval = Number.POSITIVE_INFINITY;

  play(text: string): void {
    this.targetStr = text;
    this.index = 0;
    this.label.text = '';
    this.isTyping = true;
  }

  /** Shows the rest at once. */
  endTyping(): void {
    this.label.text = this.targetStr;
    this._onTyping();
  }

  override update(seconds: number): void {
    this.updateInterval += seconds;
    if (this.updateInterval < this.typeSpeed) return;
    this.updateInterval = 0;
    if (this.targetStr === '' || this.label.text === this.targetStr) this.isTyping = false;
    else this.type();
  }

  private type(): void {
    // A sign may take two places in a text.
    const [sign = ''] = this.targetStr.slice(this.index, this.index + 2);
    this.index += sign.length;
    this.label.text = this.targetStr.slice(0, this.index);
    this._onTyping();
  }

  private get label(): Label {
    return this.node.need(Label);
  }
}
