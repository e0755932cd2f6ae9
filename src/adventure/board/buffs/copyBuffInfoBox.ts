import { Component } from '#engine';
import type { CopyBuffEntry } from '../../../core/records';

/** Tells what used items still do on the board. */
export class copyBuffInfoBox extends Component {
  open(_buffs: readonly CopyBuffEntry[]): void {
    this.node.active = true;
  }

  onClickClose(): void {
    this.node.active = false;
  }
}
