import type { Label } from '#engine';
import { beginNode } from './beginNode';

const MOST = 10;

/** The team can go the way several times in a row. */
export class beginNodeForTestTower extends beginNode {
  costLabel!: Label;

  /** How often. */
  _time = 1;
  /** What one way takes. */
  private _tili = 0;
  private _needtime = 0;

  override setData(stamina: number, seconds: number): void {
    this._tili = stamina;
    this._needtime = seconds;
    this.updateLabel();
  }

  onClickAdd(): void {
    this._time = Math.min(MOST, this._time + 1);
    this.updateLabel();
  }

  onClickMinus(): void {
    this._time = Math.max(1, this._time - 1);
    this.updateLabel();
  }

  private updateLabel(): void {
    this.costLabel.text = `${this._time}/${MOST}`;
    super.setData(this._tili * this._time, this._needtime * this._time);
  }
}
