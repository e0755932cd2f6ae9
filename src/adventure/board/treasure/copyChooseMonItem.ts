/*
 * Shows a monster as a card with its health and hands a tap on to `choose`, which whoever fills
 * the cell has to set.
 */
import { Component, type Label, type Node, type Prefab, type ProgressBar } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';
import { showItem } from '../../../ui/cells/show-item';
import { cardOf, showHealth } from '../team/team-member';

/** A monster that can be chosen, with its health. */
export class copyChooseMonItem extends Component {
  ItemIconNode!: Node;
  HpBar!: ProgressBar;
  HpLabel!: Label;
  ItemFac!: Prefab;

  choose: () => void = () => {};

  initData(monster: CopyMonsterEntry, isSelected: boolean): void {
    // The mark is set either way, so a cell that is filled again loses an old one.
    showItem(this.ItemIconNode, this.ItemFac, cardOf(monster), true).set_click_stat(isSelected);
    showHealth(monster, this.HpBar, this.HpLabel);
  }

  onClickItem(): void {
    this.choose();
  }
}
