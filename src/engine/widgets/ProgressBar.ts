import { Component } from '../tree/component';
import { clamp } from '../tree/geometry';
import type { Node } from '../tree/node';

/** Shows a share of a whole by the width of another node. */
export class ProgressBar extends Component {
  static readonly copied = ['length', 'progress'];

  private _progress = 0;
  private _bar: Node | null = null;
  private _length = 0;

  /** From 0 to 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(progress: number) {
    this._progress = clamp(progress || 0, 0, 1);
    this.fill();
  }

  get bar(): Node | null {
    return this._bar;
  }
  set bar(bar: Node | null) {
    this._bar = bar;
    this.fill();
  }

  /** The bar's width when full. Where none is given it is the width that the bar has in its layout. */
  get length(): number {
    return this._length;
  }
  set length(length: number) {
    this._length = length;
    this.fill();
  }

  override onLoad(): void {
    this.fill();
  }

  private fill(): void {
    if (!this._bar) return;
    // A bar without a width of its own gets one with its picture, maybe later.
    if (this._length === 0) this._length = this._bar.width;
    if (this._length === 0) return;
    this._bar.widthFixed = true;
    this._bar.width = this._length * this._progress;
  }
}
