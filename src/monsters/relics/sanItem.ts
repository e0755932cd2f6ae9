/*
 * Shows whether a relic is locked or has news; entries are refilled after each answer, so both
 * states are set.
 */
import { Component, type Node, type Sprite } from '#engine';
import type { Relic } from './relic';

/** A relic in the list. */
export class sanItem extends Component {
  iconSp!: Sprite;
  lock!: Node;
  redPoint!: Node;

  initData({ isUnlocked, hasNews }: Relic): void {
    this.iconSp.grey = !isUnlocked;
    this.lock.active = !isUnlocked;
    this.redPoint.active = hasNews;
  }
}
