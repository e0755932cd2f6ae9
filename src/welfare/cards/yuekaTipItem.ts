import { Component, type RichText } from '#engine';

/** What a card brings, in a few lines. */
export class yuekaTipItem extends Component {
  tipRichText: readonly RichText[] = [];

  initData(lines: readonly string[]): void {
    for (const [index, label] of this.tipRichText.entries()) {
      label.node.active = index < lines.length;
      label.text = lines[index] ?? '';
    }
  }
}
