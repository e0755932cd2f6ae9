import type { Label, TextKey } from '#engine';
import type { TotemAttr, TotemRecord } from '../../core/records';
import type { TotemStat } from '../../core/tables/rows';
import { phrase } from '../../texts/phrases';

interface TotemAttribute {
  name: TextKey;
  /** Its columns in `TotemData`. */
  column: TotemStat;
}

/** What totems can raise, in the order of `TotemAttr.TypeId`, which begins with 1. */
export const totemAttributes: readonly TotemAttribute[] = [
  { name: 'PetScene.gj', column: 'attack' },
  { name: 'PetScene.gjjc', column: 'attackJC' },
  { name: 'PetScene.wf', column: 'fdef' },
  { name: 'PetScene.hjjc', column: 'fdefJC' },
  { name: 'PetScene.mk', column: 'mdef' },
  { name: 'PetScene.mkjc', column: 'mdefJC' },
  { name: 'PetScene.sm', column: 'hp' },
  { name: 'PetScene.smjc', column: 'hpJC' },
  { name: 'AutoTrans.3dc04a0', column: 'sbi' },
  { name: 'AutoTrans.D3003014', column: 'mzhong' },
  { name: 'AutoTrans.3dc2da0', column: 'bji' },
  { name: 'AutoTrans.D3003020', column: 'bjijc' },
  { name: 'AutoTrans.D3003015', column: 'rxing' },
  { name: 'AutoTrans.D3003021', column: 'xxue' },
  { name: 'AutoTrans.D3003017', column: 'pjia' },
  { name: 'AutoTrans.D3003016', column: 'ctuo' },
  { name: ['格挡', '格擋', 'Block'], column: 'gdan' },
  { name: 'AutoTrans.D3003022', column: 'jsu' },
];

export function nameOfAttribute({ TypeId }: Pick<TotemAttr, 'TypeId'>): string {
  const attribute = totemAttributes[TypeId - 1];
  return attribute ? phrase(attribute.name) : '';
}

/** Writes the name of an attribute; that of a totem's main one stands out. */
export function writeAttributeName(label: Label, attribute: Pick<TotemAttr, 'TypeId' | 'IsZhu'>): void {
  label.text = nameOfAttribute(attribute);
  label.color = attribute.IsZhu ? '#ddae34' : '#b5e9f7';
}

/** The main attribute first. */
export function mainFirst<Attribute extends Pick<TotemAttr, 'TypeId' | 'IsZhu'>>(
  attributes: readonly Attribute[],
): Attribute[] {
  return [...attributes].sort((one, other) => other.IsZhu - one.IsZhu || one.TypeId - other.TypeId);
}

/** What a monster gains by a totem, compared with the one that it wears. */
export function gain(totem: TotemRecord, worn: TotemRecord | null): TotemAttr[] {
  if (!worn || worn === totem) return totem.Item_FU;
  const types = new Set([...totem.Item_FU, ...worn.Item_FU].map(({ TypeId }) => TypeId));
  return [...types]
    .sort((one, other) => one - other)
    .map((TypeId) => ({
      TypeId,
      Value: rounded(sumOf(totem, TypeId) - sumOf(worn, TypeId)),
      IsZhu: totem.Item_FU.find((attribute) => attribute.TypeId === TypeId)?.IsZhu ?? 0,
    }));
}

function sumOf({ Item_FU }: TotemRecord, type: number): number {
  return Item_FU.reduce((sum, { TypeId, Value }) => (TypeId === type ? sum + Value : sum), 0);
}

function rounded(value: number): number {
  return Math.round(value * 100) / 100;
}
