import { Component } from '#engine';
import type { RewardEntry } from '../../../core/records';

/** Something from a chest rises from the map and fades. */
export class popItemLayer extends Component {
  /** Those from the same chest come one after the other, from 0. */
  initData(_goods: RewardEntry, _turn: number): void {}
}
