import { Component, ScrollView } from '#engine';

/** Where entries begin to leave, as a share of the view's height from its middle, and how far it is from there. */
const BEGIN = 0.35;
const WAY = 0.12;
const SIDEWAYS = 500;

/** Lets the entries of a list slide to the side and fade where they come near its ends. */
export class sanItemSvEffect extends Component {
  override start(): void {
    this.node.need(ScrollView).scroll.push(() => this.scrollViewChange());
    this.scrollViewChange();
  }

  scrollViewChange(): void {
    const { content } = this.node.need(ScrollView);
    for (const entry of content?.children ?? []) {
      const { x, y } = entry.toWorld();
      const away = Math.max(0, Math.abs(this.node.fromWorld(x, y).y / this.node.height) - BEGIN);
      entry.x = -SIDEWAYS * away;
      entry.opacity = 255 * Math.max(0, 1 - away / WAY);
    }
  }
}
