import { Component, type Label } from '#engine';
import type { TotemAttr, TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { totemAttributes, writeAttributeName } from '../../totems/attributes';
import { amountAt, qualityOf } from '../../totems/strengthening';

/** What the table below knows of. */
type BasicStat = 'attack' | 'attackJC' | 'fdef' | 'fdefJC' | 'mdef' | 'mdefJC' | 'hp' | 'hpJC';

declare module '../../../core/tables/rows' {
  interface Tables {
    /** What totems of a quality raise at a level. Keyed by 100 × quality + level. */
    TotemAttributeData: { Id: number } & Record<BasicStat, number>;
  }
}

/** An attribute of a totem now, and at the level that it would reach. */
export class totemLevelUpCmp extends Component {
  nameLabel!: Label;
  valueBefore!: Label;
  valueAfter!: Label;

  initData(totem: TotemRecord, attribute: TotemAttr | undefined, level: number): void {
    this.node.active = attribute !== undefined;
    if (!attribute) return;
    writeAttributeName(this.nameLabel, attribute);
    this.valueBefore.text = written(totem, attribute, totem.Level);
    this.valueAfter.text = written(totem, attribute, level);
  }
}

function written(totem: TotemRecord, attribute: TotemAttr, level: number): string {
  const row: Partial<Record<string, number>> =
    tables.TotemAttributeData[100 * qualityOf(totem) + level] ?? {};
  const column = totemAttributes[attribute.TypeId - 1]?.column ?? '';
  const amount = row[column] ?? amountAt(totem, attribute, level);
  return amount + (attribute.TypeId % 2 === 0 ? '%' : '');
}
