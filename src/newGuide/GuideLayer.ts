import { Component, type Label, type Node, platform, screen } from '#engine';
import type { aniMaskLayer } from './aniMaskLayer';

/** The ring lies around what is to be tapped, but neither hides what lies beside it nor gets too small for its hand. */
const ROOM = 70;
const LEAST_SCALE = 0.7;
/** From the middle of the ring to the end of its hand, which points from the lower right. */
const REACH = 92;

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
    const share = (Math.max(place.width, place.height) + ROOM) / this.ringNode.width;
    const scale = Math.max(LEAST_SCALE, Math.min(1, share));
    const { x, y } = place.toWorld();
    // At the edge of the screen it points from the other side.
    this.ringNode.scaleX = x + REACH * scale > screen.width ? -scale : scale;
    this.ringNode.scaleY = y < REACH * scale ? -scale : scale;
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
