/*
 * Shows one captive as a head and hands the same record back through `getData`; `initData` leaves
 * the marks of choice alone, so `setSelect` has to follow it.
 */
import { Component, type Node } from '#engine';
import type { UserItem } from '../../../ui/cells/UserItem';
import type { CaptiveChoice } from './fengpeiLayer';

/** A captive to choose. */
export class fengpeiCellItem extends Component {
  headSp!: UserItem;
  /** Both show that he is chosen. */
  darkNode!: Node;
  selectNode!: Node;

  /**
   * Null until the first `initData`.
   */
  private captive: CaptiveChoice | null = null;

  initData(captive: CaptiveChoice): void {
    this.captive = captive;
    this.headSp.initData(captive);
  }

  getData(): CaptiveChoice | null {
    return this.captive;
  }

  setSelect(isSelected: boolean): void {
    this.darkNode.active = isSelected;
    this.selectNode.active = isSelected;
  }
}
