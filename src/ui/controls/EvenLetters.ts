import { Component, Label } from '#engine';

/** Keeps captions below its node alike: those with one size in the layout get letters as small as the longest needs. */
export class EvenLetters extends Component {
  /** What the layout gives each caption. */
  private readonly sizes = new Map<Label, number>();
  private words = '';

  override start(): void {
    this.update();
  }

  override update(): void {
    const captions = this.node.getAllBelow(Label);
    const words = captions.map(({ text }) => text).join('\n');
    if (words === this.words) return;
    this.words = words;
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
