import { Component } from '#engine';
import type { TaskProgress } from '../../../core/records';

/** The challenge tasks of a boss's board, at its edge. */
export class chgTaskDesBox extends Component {
  /** Answers whether there are any. */
  initData(_progress: readonly TaskProgress[]): boolean {
    return false;
  }
}
