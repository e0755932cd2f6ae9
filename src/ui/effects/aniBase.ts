import { Component, random } from '#engine';

/** No two frames tell quite the same share, in seconds. */
const JITTER = 0.001;

/** Something that runs for some seconds: subclasses say what a share of the way looks like. */
export abstract class aniBase extends Component {
  _isDone = true;
  _timer = 0;
  /** How long it runs, in seconds. */
  _time = 0;

  /** Gets the share of the time that has passed; at the end it may be a little above 1. */
  process(_share: number): void {}

  /** Shows the exact end. */
  Done(): void {}

  playBase(seconds: number): void {
    this._isDone = false;
    this._timer = 0;
    this._time = seconds;
  }

  override update(seconds: number): void {
    if (this._isDone) return;
    this._timer += seconds;
    this.process(this._time > 0 ? (this._timer + random() * JITTER) / this._time : 1);
    if (this._timer < this._time) return;
    this._isDone = true;
    this.Done();
  }
}
