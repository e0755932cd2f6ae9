import { Container } from 'pixi.js';
import { Change } from '../tree/changes';
import type { Node } from '../tree/node';
import { Mask } from '../widgets/Mask';
import { Tilt } from '../widgets/Tilt';
import { Clip } from './clip';
import { Drawing } from './drawing';
import { Drawn } from './drawn';
import { PictureView, RADIANS } from './picture-view';
import { TiltEffect } from './tilt-effect';

let count = 0;
/** Their nodes left their place; they may have come to another one since. */
let removed: NodeView[] = [];

export function viewCount(): number {
  return count;
}

export function viewOf(node: Node): NodeView | null {
  return node.view instanceof NodeView ? node.view : null;
}

/** Ends the views whose nodes have left the scene. */
export function endRemoved(): void {
  for (const view of removed) if (!view.parent) view.end();
  removed = [];
}

/** Stands for a node on the screen. */
export class NodeView {
  /** Has the node's place in the container of the node above. What the node draws lies in it, below its children. */
  container: Container;
  parent: NodeView | null = null;
  private children: NodeView[] = [];
  private drawn: Drawn[] = [];
  private clip: Clip | null = null;
  private tilt: TiltEffect | null = null;
  private color = '';

  constructor(readonly node: Node) {
    node.view = this;
    node.changes = 0;
    count += 1;
    this.drawn = this.findDrawn();
    // A lone drawing does without a container around it: most nodes are of that kind.
    const [first] = this.drawn;
    const bare = first?.painter.bare && this.drawn.length === 1 && node.children.length === 0;
    this.container = bare ? first.view : new Container({ children: this.drawn.map(({ view }) => view) });
    this.updateDrawn();
    this.arrange();
    this.place();
    this.look();
  }

  update(changes: number): void {
    if (changes & Change.place) this.place();
    if (changes & Change.drawing) this.redraw();
    if (changes & (Change.look | Change.drawing)) this.look();
    if (changes & Change.children) this.arrange();
  }

  private place(): void {
    const { node, container } = this;
    if (container instanceof PictureView) {
      container.follow(node);
      return;
    }
    container.position.set(node.x, -node.y);
    container.scale.set(node.scaleX * node.swell, node.scaleY * node.swell);
    container.rotation = -node.angle * RADIANS;
  }

  private look(): void {
    const { node, container } = this;
    if (node.color !== this.color) this.updateDrawn();
    container.alpha = node.opacity / 255;
    const visible = node.active && node.opacity > 0;
    container.visible = visible;
    for (const { view, drawing } of this.drawn) {
      view.visible = drawing.enabled && (view !== container || visible);
    }
  }

  private redraw(): void {
    const drawn = this.findDrawn();
    if (drawn.length !== this.drawn.length || drawn.some((one, index) => one !== this.drawn[index])) {
      this.replaceDrawn(drawn);
    }
    this.updateDrawn();
  }

  /** One for each component that draws; those that still fit stay. */
  private findDrawn(): Drawn[] {
    const found: Drawn[] = [];
    for (const component of this.node.components) {
      if (!(component instanceof Drawing)) continue;
      const present = this.drawn.find(({ drawing }) => drawing === component);
      const one = present?.fits ? present : Drawn.of(component);
      if (one) found.push(one);
    }
    return found;
  }

  private replaceDrawn(drawn: Drawn[]): void {
    this.wrap();
    for (const one of this.drawn) if (!drawn.includes(one)) one.end();
    for (const [index, { view }] of drawn.entries()) this.container.addChildAt(view, index);
    this.drawn = drawn;
  }

  private updateDrawn(): void {
    const { node } = this;
    this.color = node.color;
    for (const one of this.drawn) one.update();
    this.cut(node.get(Mask));
    this.lean(node.get(Tilt));
  }

  private lean(tilt: Tilt | null): void {
    if (tilt?.enabled && !this.tilt) {
      this.wrap();
      this.tilt = new TiltEffect(tilt, this.container);
    } else if (!tilt?.enabled && this.tilt) {
      this.tilt.destroy();
      this.tilt = null;
    }
  }

  private cut(mask: Mask | null): void {
    if (mask?.enabled) {
      this.wrap();
      this.clip ??= new Clip(mask, this.container);
      this.clip.fit();
    } else if (this.clip) {
      this.clip.end();
      this.clip = null;
    }
  }

  /** Puts a container around a drawing that did without. */
  private wrap(): void {
    const bare = this.container;
    if (bare !== this.drawn[0]?.view) return;
    this.container = new Container();
    bare.parent?.addChildAt(this.container, bare.parent.getChildIndex(bare));
    this.container.addChild(bare);
    if (bare instanceof PictureView) bare.follow(null);
    else bare.updateTransform({ x: 0, y: 0, scaleX: 1, scaleY: 1, rotation: 0 });
    bare.alpha = 1;
    this.place();
    this.look();
  }

  /** Follows the node's children. One that was never active needs no view yet. */
  arrange(): void {
    const { node } = this;
    for (const child of this.children)
      if (child.parent === this && child.node.parent !== node) child.remove();
    const children: NodeView[] = [];
    for (const child of node.children) {
      const view = viewOf(child) ?? (child.active ? new NodeView(child) : null);
      if (view) children.push(view);
    }
    if (children.length > 0) this.wrap();
    const { container, drawn } = this;
    for (const [index, child] of children.entries()) {
      const place = drawn.length + index;
      child.parent = this;
      if (container.children[place] !== child.container) container.addChildAt(child.container, place);
    }
    this.children = children;
  }

  private remove(): void {
    this.parent = null;
    this.container.removeFromParent();
    removed.push(this);
  }

  end(): void {
    count -= 1;
    this.container.removeFromParent();
    for (const child of this.children) if (child.parent === this) child.end();
    const bare = this.container === this.drawn[0]?.view;
    this.clip?.end();
    this.tilt?.destroy();
    for (const one of this.drawn) one.end();
    if (!bare) this.container.destroy();
    this.node.view = null;
  }
}
