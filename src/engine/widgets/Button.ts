import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { type Touch, touchKinds } from '../touch/touch';
import { Component } from '../tree/component';
import { clamp, contains, type Point } from '../tree/geometry';
import { Sprite } from './Sprite';

/** How long it takes to look pressed, in seconds. */
const PRESSING = 0.08;

/** Takes taps, and keeps them from the nodes above. While a finger is on it, it is a little larger. */
export class Button extends Component {
  static readonly copied: readonly string[] = ['interactable'];

  /** What a tap does. */
  click: Reaction<this>[] = [];
  /** Its size while pressed; 1 leaves it alone. */
  zoom = 1.1;

  private _interactable = true;
  private _greys = false;
  /** The finger that presses it. */
  private finger: number | null = null;
  private looksPressed = false;
  /** How far it is on its way to its pressed size, from 0 to 1. */
  private pressed = 0;
  /** The node's scales before the press. */
  private resting: Point = { x: 1, y: 1 };
  /** The scale that the press gave it last. */
  private given = 1;

  /** Whether it reacts. One that doesn't leaves its touches to the nodes above. */
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(interactable: boolean) {
    this._interactable = interactable;
    if (!interactable) this.release();
    this.showState();
  }

  /** Whether its pictures, with those below it, are grey while it does not react. */
  get greys(): boolean {
    return this._greys;
  }
  set greys(greys: boolean) {
    this._greys = greys;
    this.showState();
  }

  override onLoad(): void {
    this.showState();
  }

  override onEnable(): void {
    for (const kind of touchKinds) this.node.on(kind, this.onTouch, this);
  }

  override onDisable(): void {
    for (const kind of touchKinds) this.node.off(kind, this.onTouch, this);
    this.release();
    this.grow(PRESSING);
  }

  protected tap(): void {
    react(this.click, this);
  }

  private onTouch(touch: Touch): void {
    if (!this._interactable) return;
    touch.stop();
    if (touch.kind === 'touchStart') this.finger ??= touch.id;
    if (touch.id !== this.finger) return;
    if (touch.kind === 'touchStart' || touch.kind === 'touchMove') {
      const { x, y } = this.node.fromScreen(touch.x, touch.y);
      this.look(contains(this.node.rect, x, y));
      return;
    }
    this.release();
    if (touch.kind === 'touchEnd') this.tap();
  }

  private release(): void {
    this.finger = null;
    this.look(false);
  }

  private showState(): void {
    if (!this._greys) return;
    for (const sprite of this.node.getAllBelow(Sprite)) sprite.grey = !this._interactable;
  }

  private look(pressed: boolean): void {
    if (pressed === this.looksPressed) return;
    this.looksPressed = pressed;
    this.every(0, this.grow);
  }

  private grow(seconds: number): void {
    const { node } = this;
    if (this.pressed === 0) this.resting = { x: node.scaleX, y: node.scaleY };
    else if (node.scaleX !== this.given) {
      // Something else scales the node now, and knows better where that ends.
      this.pressed = 0;
      this.stopTimer(this.grow);
      return;
    }
    const goal = this.looksPressed ? 1 : 0;
    const way = seconds / PRESSING;
    this.pressed = clamp(goal, this.pressed - way, this.pressed + way);
    const scale = 1 + (this.zoom - 1) * this.pressed;
    node.scaleX = this.resting.x * scale;
    node.scaleY = this.resting.y * scale;
    this.given = node.scaleX;
    if (this.pressed === goal) this.stopTimer(this.grow);
  }
}
