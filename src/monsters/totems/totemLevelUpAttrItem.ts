import { Component, type Label, type Node } from '#engine';
import type { TotemAttr } from '../../core/records';
import { writeAttributeName } from './attributes';

const MORE = '#00FF00';
const LESS = '#FF0000';

/** A line about an attribute of a totem. */
export class totemLevelUpAttrItem extends Component {
  attrName!: Label;
  curValue!: Label;
  /** What it will be, with an arrow. */
  upVal!: Node;
  upValue!: Label;

  /** Without a new amount only the present one shows. */
  initData(attribute: TotemAttr, next: number | null): void {
    writeAttributeName(this.attrName, attribute);
    this.curValue.text = attribute.Value;
    this.upVal.active = next !== null;
    if (next !== null) this.upValue.text = next.toFixed(2);
  }

  /** Tells how much a monster would gain or lose. */
  initDataToCompare(attribute: TotemAttr): void {
    const { Value } = attribute;
    writeAttributeName(this.attrName, attribute);
    this.attrName.color = '#ffffff';
    this.curValue.text = (Value < 0 ? '-' : '+') + Math.abs(Value);
    this.curValue.color = Value < 0 ? LESS : MORE;
    this.upVal.active = false;
  }
}
