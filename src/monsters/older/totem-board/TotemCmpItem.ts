import type { Node } from '#engine';
import type { TotemAttr } from '../../../core/records';
import { TotemCmpItemForBag } from '../../bag/TotemCmpItemForBag';

/** What a monster gains or loses of an attribute by another totem. */
export class TotemCmpItem extends TotemCmpItemForBag {
  /** An arrow that points up. */
  upIcon!: Node;

  override initData(attribute: TotemAttr | undefined): void {
    super.initData(attribute);
    if (!attribute) return;
    const { TypeId, Value } = attribute;
    if (TypeId % 2 === 0) this.addLabel.text += '%';
    this.addLabel.color = Value < 0 ? '#FF0000' : '#00FF00';
    this.upIcon.active = Value !== 0;
    this.upIcon.angle = Value < 0 ? 180 : 0;
  }
}
