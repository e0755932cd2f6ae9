import { Component, type Label, type Node, platform } from '#engine';
import type { aniMaskLayer } from './aniMaskLayer';

/** What a tutorial lays over the game: a ring around what is to be tapped, and above it the panels of its steps. */
export class GuideLayer extends Component {
  /** Shrinks onto the place, so that the player's eye follows. */
  maskLayer!: aniMaskLayer;
  ringNode!: Node;
  tipsLabel!: Label;
  skipBtn!: Node;

  override onLoad(): void {
    this.skipBtn.active = platform.shell === null && platform.phoneBrowser === null;
    this.tipsLabel.node.active = false;
  }

  /** Puts the ring and the highlight to a node, wherever that stands. */
  pointAt(place: Node): void {
    const { x, y } = place.toWorld();
    for (const node of [this.maskLayer.node, this.ringNode]) {
      const point = node.parent!.fromWorld(x, y);
      node.moveTo(point.x, point.y);
    }
  }

  showRing(shown: boolean): void {
    this.maskLayer.node.active = shown;
    this.ringNode.active = shown;
  }

  shrink(tip: string): void {
    this.tipsLabel.text = tip;
    this.maskLayer.play(1000, 100);
  }
}
