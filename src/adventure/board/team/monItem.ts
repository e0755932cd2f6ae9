/*
 * Fills one cell of the team strip: the card goes on the cell's own node, the share of health to
 * the bar and its label.
 */
import { Component, type Label, type Prefab, type ProgressBar } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';
import { showItem } from '../../../ui/cells/show-item';
import { cardOf, showHealth } from './team-member';

/** A monster of the adventure's team, with its health. */
export class monItem extends Component {
  itemFac!: Prefab;
  progressBar!: ProgressBar;
  progressValue!: Label;

  /**
   * Runs again on the same cell whenever the strip is filled anew.
   */
  initData(monster: CopyMonsterEntry): void {
    showItem(this.node, this.itemFac, cardOf(monster));
    showHealth(monster, this.progressBar, this.progressValue);
  }
}
