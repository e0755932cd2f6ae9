import type { starItem } from './display/starItem';

/** What one side pays its star skills with, and the row that shows it. */
export class Energy {
  private _value = 0;

  constructor(
    readonly cap: number,
    private readonly row: starItem,
  ) {
    row.setStar(0);
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this.row.setStar(value);
  }

  /** What it began with may lie above the cap; then it does not grow. */
  add(energy: number): void {
    if (this._value < this.cap) this.value = Math.min(this._value + energy, this.cap);
  }
}
