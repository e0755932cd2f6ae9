import { Component, Label } from '#engine';

/** Keeps captions below its node alike: those with one size in the layout get letters as small as the longest needs. */
export class EvenLetters extends Component {
  /** What the layout gives each caption. */
  private readonly sizes = new Map<Label, number>();
  /** What they have said last. */
  private lastTexts = '';

  override start(): void {
    this.update();
  }

  override update(): void {
    const captions = this.node.getAllBelow(Label);
    const texts = captions.map(({ text }) => text).join('\n');
    if (texts === this.lastTexts) return;
    this.lastTexts = texts;
    for (const caption of captions) {
      if (!this.sizes.has(caption)) this.sizes.set(caption, caption.size);
    }
    for (const size of new Set(this.sizes.values())) {
      const alike = captions.filter((caption) => this.sizes.get(caption) === size);
      for (const caption of alike) caption.size = size;
      const fitting = Math.min(...alike.map(({ block }) => block?.runs[0]?.style.size ?? size));
      for (const caption of alike) caption.size = fitting;
    }
  }
}
