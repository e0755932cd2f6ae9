import { Component, type Node, ScrollView } from '#engine';

/** Moves the backgrounds of a town less than the ground, the farther the less. */
export class Landscape extends Component {
  backgrounds: Node[] = [];

  override update(): void {
    const ground = this.node.need(ScrollView).content;
    const view = ground?.parent;
    if (!ground || !view) return;
    const share = ground.x / (ground.width - view.width);
    for (const background of this.backgrounds) background.x = (background.width - view.width) * share;
  }
}
