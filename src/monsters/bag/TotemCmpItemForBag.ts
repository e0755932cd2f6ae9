import { Component, type Label } from '#engine';
import type { TotemAttr } from '../../core/records';
import { writeAttributeName } from '../totems/attributes';

/** A line about an attribute of the totem that the player looks at. */
export class TotemCmpItemForBag extends Component {
  nameLabel!: Label;
  addLabel!: Label;

  initData(attribute: TotemAttr | undefined): void {
    this.node.active = attribute !== undefined;
    if (!attribute) return;
    writeAttributeName(this.nameLabel, attribute);
    this.addLabel.text = (attribute.Value < 0 ? '-' : '+') + Math.abs(attribute.Value);
  }
}
