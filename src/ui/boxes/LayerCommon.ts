import { Component, contains, type Node, type Touch, touchKinds } from '#engine';
import { hasResult, showsAny } from '../rewards/has-result';
import { appScene } from './appScene';
import { Opening } from './Opening';

/**
 * What every popup is: it keeps touches from all that lies behind it, and one that ends outside its box closes
 * it. Subclasses run this load step in their own, and override `onClose` to leave in their own way.
 */
export class LayerCommon extends Component {
  /** Without a box no touch closes the popup. */
  boxNode: Node | null = null;

  override onLoad(): void {
    // The closing rule comes first: it hears the end of a touch before that is stopped.
    this.node.on('touchEnd', this.onTouched, this);
    this.onPageOpen(this.node);
  }

  onTouched({ x, y }: Touch): void {
    const room = this.boxNode?.parent;
    if (!this.boxNode || !room) return;
    const point = room.fromWorld(x, y);
    if (!contains(this.boxNode.box, point.x, point.y)) this.onClose();
  }

  onPageEvent(touch: Touch): void {
    touch.stop();
  }

  /** Shows a node that is modal from then on. */
  onPageOpen(node: Node): void {
    node.active = true;
    for (const kind of touchKinds) node.on(kind, this.onPageEvent, this);
  }

  onPageClose(node: Node): void {
    node.active = false;
    for (const kind of touchKinds) node.off(kind, this.onPageEvent, this);
  }

  onClose(): void {
    this.node.active = false;
  }
}

/** Whether a popup shows over the running scene, or another panel that keeps touches from it. */
export function hasPopup(): boolean {
  return hasResult() || showsAny(LayerCommon, Opening, appScene);
}
