import { Component } from '#engine';
import type { DebrisRecord, GoodsEntry } from '../../core/records';

/** The fragments of monsters, and how many are missing. */
export class ChipScene extends Component {
  setAllMonster(_list: readonly DebrisRecord[]): void {}
  show_HongDian(_on: boolean): void {}
  initGetgoods(_goods: readonly GoodsEntry[]): void {}
}
