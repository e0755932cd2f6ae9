import { Component } from '#engine';
import type { Applications, Contribution, GroupBasicData } from '../../records';

/** What a member sees of his legion, and the way to all the rest of it. */
export class mainLegion extends Component {
  changeNameLayer!: Component;
  checkApplyLayer!: Component;

  /** The player's legion, as the server has told it last. */
  _data: GroupBasicData | null = null;

  initData(legion: GroupBasicData): void {
    this._data = legion;
  }

  /** Shows who wants to join. */
  initCheckApplyData(_applications: Applications): void {}

  /** Shows who has given how much. */
  updateViewContriData(_contributions: readonly Contribution[]): void {}
}
