import { Component, type Label, type Prefab, RichText } from '#engine';

export interface HelpSection {
  Title: string;
  Content: string[];
}

/** A part of a help text: its title and numbered lines. */
export class helpItem extends Component {
  /** A line. */
  helpRichText!: Prefab;
  titleLabel!: Label;

  initData({ Title, Content }: HelpSection): void {
    this.titleLabel.text = Title;
    for (const [index, text] of Content.entries()) {
      const line = this.helpRichText.create();
      line.need(RichText).text = `${index + 1}.${text}`;
      this.node.add(line);
    }
  }
}
