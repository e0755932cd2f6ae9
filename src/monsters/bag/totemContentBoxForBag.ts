/*
 * Fills the popup that describes a totem. `initData` shows the node, looks up the row of the
 * totem's kind, draws cell and name, makes a line for each attribute, and tells what the set adds
 * at two, four and six pieces. The same box serves one totem after another, so each call clears or
 * overwrites what the last one left. Subclasses change how a value reads through `textOfValue`.
 */
import type { Label, Node, Prefab, ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TotemAttr, TotemRecord } from '../../core/records';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { showItem } from '../../ui/cells/show-item';
import type { attrLabel } from '../../ui/effects/attrLabel';
import { nameOfAttribute } from '../totems/attributes';

/** Tells what a totem does, and what its set does. */
export class totemContentBoxForBag extends LayerCommon {
  prefabItem!: Prefab;
  /** Holds the totem's cell. */
  totemNode!: Node;
  totemName!: Label;
  /** Holds a line for each attribute, copies of `attrLabel`. */
  attrLayout!: Node;
  attrLabel!: Prefab;
  /** What two, four and six totems of the set add. */
  suiLable1!: Label;
  suiLable2!: Label;
  suiLable3!: Label;
  scrollView!: ScrollView;

  initData(totem: TotemRecord): void {
    this.node.active = true;
    const row = tables.TotemData[totem.TotemId];
    // The spread comes first, so `Id` ends up as the kind, `TotemId`, whatever the record held
    // there.
    showItem(this.totemNode, this.prefabItem, { ...totem, Id: totem.TotemId }, true);
    this.totemName.text = CommonData.set_lg_func(row?.TotemNameId ?? 0);
    // Without this the lines of the totem shown before would stay above the new ones.
    this.attrLayout.destroyChildren();
    for (const attribute of totem.Item_FU) {
      const line = this.attrLabel.create();
      line.need<attrLabel>('attrLabel').set_content(nameOfAttribute(attribute), this.textOfValue(attribute));
      this.attrLayout.add(line);
    }
    this.suiLable1.text = textOfBonus(row?.type, 2, phrase('PetScene.ejt'));
    this.suiLable2.text = textOfBonus(row?.type, 4, phrase('PetScene.sjt'));
    this.suiLable3.text = textOfBonus(row?.type, 6, phrase('PetScene.ljt'));
    this.scrollView.scrollToTop();
  }

  protected textOfValue({ Value }: TotemAttr): string | number {
    return Value;
  }
}

/** Offerings have no set. */
function textOfBonus(set: number | undefined, count: number, title: string): string {
  const bonus = allRows('TutenSkillData').find((row) => row.type === set && row.count === count);
  // Where the table has no bonus for this set and count, the empty text also wipes that of the
  // last totem.
  return bonus ? title + CommonData.set_lg_func(bonus.DesId) : '';
}
