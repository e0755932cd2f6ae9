import type { Component } from '#engine';
import type { PlayerRecord } from '../../core/records';
import type { ActEntry } from '../records';

/** What shows an activity: the first component of the node that is named like it. */
export interface ActivityPage extends Component {
  /** Runs whenever the server has told how the activity stands. */
  initData(entry: ActEntry, player?: PlayerRecord): void;
}
