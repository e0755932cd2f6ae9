import { screen } from '../screen';
import { Component } from '../tree/component';
import { bounds, invert, type Rect } from '../tree/geometry';

/**
 * Keeps its node at the edges of its parent, or of the screen: when it first shows and whenever the window's
 * shape changes. Root nodes of a scene go by the screen. `<Align left={0} right={0} top={0} bottom={0} />`
 * fills all there is.
 */
export class Align extends Component {
  /** Distances from the edges, inwards; null leaves that edge free. Two that face each other stretch the node. */
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  to: 'parent' | 'screen' = 'parent';

  private stopListening = (): void => {};

  override onLoad(): void {
    this.align();
    this.stopListening = screen.onResize(() => this.align());
  }

  override onDestroy(): void {
    this.stopListening();
  }

  align(): void {
    const { node, left, right, top, bottom } = this;
    const area = this.area();
    if (left !== null && right !== null)
      node.width = (area.width - left - right) / Math.abs(node.scaleX || 1);
    if (top !== null && bottom !== null)
      node.height = (area.height - top - bottom) / Math.abs(node.scaleY || 1);
    const { box } = node;
    if (left !== null) node.x += area.x + left - box.x;
    else if (right !== null) node.x += area.x + area.width - right - (box.x + box.width);
    if (bottom !== null) node.y += area.y + bottom - box.y;
    else if (top !== null) node.y += area.y + area.height - top - (box.y + box.height);
  }

  /** In the parent's space. */
  private area(): Rect {
    const { parent } = this.node;
    if (this.to === 'parent' && parent?.parent) return parent.rect;
    const all = { x: 0, y: 0, width: screen.width, height: screen.height };
    return parent ? bounds(invert(parent.worldTransform), all) : all;
  }
}
