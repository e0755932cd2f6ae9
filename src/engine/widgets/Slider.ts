import type { Reaction } from '../layout/element';
import { react } from '../layout/react';
import { type FingerTouch, WATCH } from '../touch/fingers';
import { Component } from '../tree/component';
import { clamp } from '../tree/geometry';
import type { Node } from '../tree/node';

/** A handle that the player moves along the width of the slider's node. */
export class Slider extends Component {
  static readonly copied = ['progress'];

  /** What happens when the player moves it. */
  change: Reaction<this>[] = [];

  private _progress = 0;
  private _handle: Node | null = null;

  /** From 0 at the left to 1 at the right. Set from code, it runs nothing. */
  get progress(): number {
    return this._progress;
  }
  set progress(progress: number) {
    this._progress = clamp(progress || 0, 0, 1);
    this.place();
  }

  /** A child of the slider's node. */
  get handle(): Node | null {
    return this._handle;
  }
  set handle(handle: Node | null) {
    this._handle = handle;
    this.place();
  }

  override onResize(): void {
    this.place();
  }

  override onEnable(): void {
    // The handle may be higher than the track.
    for (const node of [this.node, this._handle]) node?.on(WATCH, this.onTouch, this);
  }

  override onDisable(): void {
    for (const node of [this.node, this._handle]) node?.off(WATCH, this.onTouch, this);
  }

  private place(): void {
    if (!this._handle) return;
    const { x, width } = this.node.rect;
    this._handle.x = x + width * this._progress;
  }

  private onTouch(touch: FingerTouch): void {
    // Neither a list nor a button around it must move along.
    touch.take();
    touch.stop();
    if (touch.kind === 'touchCancel') return;
    const { x, width } = this.node.rect;
    const last = this._progress;
    this.progress = (this.node.fromWorld(touch.x, touch.y).x - x) / width;
    if (this._progress !== last) react(this.change, this);
  }
}
