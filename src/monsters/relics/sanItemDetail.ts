import { Component, type Sprite } from '#engine';
import { showPicture } from '../../ui/cells/refill';
import type { Relic } from './relic';
import type { sanItemSlotSet } from './sanItemSlotSet';

/** The chosen relic with its units. The dialog in which units rise borrows it. */
export class sanItemDetail extends Component {
  iconSp!: Sprite;
  /** One for each number of units. */
  slotSetList: sanItemSlotSet[] = [];

  initData(relic: Relic, rising: readonly number[]): void {
    showPicture(this.iconSp, relic.picture);
    for (const set of this.slotSetList) {
      set.node.active = set.slots.length === relic.slots.length;
      if (set.node.active) set.initData(relic.slots, rising);
    }
  }

  /** Points at a place, or at none. */
  point(slot: number | null): void {
    for (const set of this.slotSetList) if (set.node.active) set.point(slot);
  }
}
