import { Component } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';

/** The team of the adventure with its health, at the edge of the board. */
export class copyLineUpBox extends Component {
  initData(_team: readonly CopyMonsterEntry[]): void {}
}
