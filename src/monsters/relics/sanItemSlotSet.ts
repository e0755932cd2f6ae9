import { Component } from '#engine';
import type { RelicUnitSlot } from './relic';
import type { sanItemSelTips } from './sanItemSelTips';
import type { sanItemSlot } from './sanItemSlot';

/** The places for so many units around a relic. */
export class sanItemSlotSet extends Component {
  slots: sanItemSlot[] = [];
  selSp!: sanItemSelTips;

  initData(slots: readonly RelicUnitSlot[], rising: readonly number[]): void {
    for (const [index, slot] of slots.entries()) {
      this.slots[index]?.initData(slot, slot.state === 'active' && rising.includes(slot.unit.id));
    }
  }

  /** Marks the place of that number, or none. */
  point(slot: number | null): void {
    const place = slot === null ? undefined : this.slots[slot - 1];
    this.selSp.node.active = Boolean(place);
    if (place) this.selSp.setTarget(place.node);
  }
}
