import { Component } from '#engine';
import type { GroupBasicData, LegionList } from '../../records';

/** Where a player without a legion finds one or founds his own. */
export class joinLegion extends Component {
  /** Shows the legions, all of them or those that were searched for, from the first one unless they stay in place. */
  initData(_reply: LegionList, _isSearch = false, _staysInPlace = false): void {}

  /** The player has applied to a legion, or changed his mind: it comes first in the reply. */
  reflashData(_reply: LegionList): void {}

  /** Tells more about a legion of the list. */
  onShowBtxq(_legion: GroupBasicData): void {}
}
