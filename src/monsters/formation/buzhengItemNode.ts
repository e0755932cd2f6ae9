import { Component, type Label, type Sprite } from '#engine';
import type { KindCount } from './briefing';

/** How many monsters of one kind there are; hidden where there are none. */
export class buzhengItemNode extends Component {
  icon!: Sprite;
  /** The kinds' icons. */
  frames: string[] = [];
  label!: Label;

  initData(kind: KindCount | undefined): void {
    this.node.active = Boolean(kind);
    if (!kind) return;
    this.icon.image = this.frames[kind.Type - 1] ?? '';
    this.label.text = `x${kind.Count}`;
  }
}
