import { Component } from '../tree/component';

const ROUNDING = 0.01;

const running = new Set<Arrange>();

export function arrangeAll(): void {
  for (const arrange of running) arrange.arrange();
}

/**
 * Places its node's children at the end of every frame: one after the other from the left, from the top, or
 * in lines like a text. Hidden ones take no room.
 */
export class Arrange extends Component {
  as: 'row' | 'column' | 'grid' = 'row';
  /** Between the children. */
  gapX = 0;
  gapY = 0;
  /** Between them and the node's edges. */
  padding = 0;
  /** Whether the node takes the length that its children need; a grid keeps its width. */
  fits = false;
  /** Whether the children's scale counts. It doesn't while they pop in. */
  scaled = false;

  override onEnable(): void {
    running.add(this);
  }

  override onDisable(): void {
    running.delete(this);
  }

  /** Does it now, for those who cannot wait for the end of the frame. */
  arrange(): void {
    const { node } = this;
    if (this.fits) {
      const length = this.walk(false);
      const last = this.as === 'row' ? node.width : node.height;
      if (this.as === 'row') node.width = length;
      else node.height = length;
      if (length !== last) node.parent?.get(Arrange)?.arrange();
    }
    this.walk(true);
  }

  /** Goes along the children from the upper left corner. Returns how long the node must be to hold them. */
  private walk(moves: boolean): number {
    const { as, gapX, gapY, padding, node } = this;
    const left = -node.anchorX * node.width;
    const top = (1 - node.anchorY) * node.height;
    const end = node.width - padding + ROUNDING;
    let x = padding;
    let y = padding;
    let lineHeight = 0;
    for (const child of node.children) {
      if (!child.active) continue;
      const width = child.width * (this.scaled ? Math.abs(child.scaleX) : 1);
      const height = child.height * (this.scaled ? Math.abs(child.scaleY) : 1);
      if (as === 'grid' && x > padding && x + width > end) {
        x = padding;
        y += lineHeight + gapY;
        lineHeight = 0;
      }
      if (moves && as !== 'column') child.x = left + x + child.anchorX * width;
      if (moves && as !== 'row') child.y = top - y - (1 - child.anchorY) * height;
      if (as === 'column') y += height + gapY;
      else x += width + gapX;
      lineHeight = Math.max(lineHeight, height);
    }
    if (as === 'grid') return y + lineHeight + padding;
    if (as === 'row') return (x > padding ? x - gapX : x) + padding;
    return (y > padding ? y - gapY : y) + padding;
  }
}
