import { react } from '../layout/react';
import type { Node } from '../tree/node';
import { Button } from './Button';
import { ToggleGroup } from './ToggleGroup';

/** A switch. Under a node with a `ToggleGroup` only one of its siblings is on, and a tap never turns that one off. */
export class Toggle extends Button {
  static override readonly copied = [...Button.copied, 'on'];

  override zoom = 1;

  private _on = false;
  private _mark: Node | null = null;

  /** Set from code, it runs none of the things that a tap does. */
  get on(): boolean {
    return this._on;
  }
  set on(on: boolean) {
    this._on = on;
    if (this._mark) this._mark.active = on;
    if (on) this.group?.turnOffOthers(this);
  }

  /** Shows only while the toggle is on. */
  get mark(): Node | null {
    return this._mark;
  }
  set mark(mark: Node | null) {
    this._mark = mark;
    if (mark) mark.active = this._on;
  }

  /** Turns it on as a tap would. */
  check(): void {
    if (!this._on) this.tap();
  }

  protected override tap(): void {
    const { group } = this;
    if (group && this._on) return;
    this.on = !this._on;
    super.tap();
    if (group) react(group.change, this);
  }

  private get group(): ToggleGroup | null {
    return this.node.parent?.get(ToggleGroup) ?? null;
  }
}
