import { CommonData } from '../../core/CommonData';
import { allRows, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { SetBonusRow } from '../tables';

/** The bonuses that totems of these kinds switch on when one monster wears them, set by set. */
export function activeBonuses(totems: readonly number[]): SetBonusRow[] {
  const worn = new Map<number, number>();
  for (const totem of totems) {
    const set = tables.TotemData[totem]?.type;
    if (set) worn.set(set, (worn.get(set) ?? 0) + 1);
  }
  const bonuses = allRows('TutenSkillData');
  return bonuses
    .filter(({ type, count }) => count <= (worn.get(type) ?? 0))
    .sort((one, other) => one.type - other.type);
}

/** "Blaze 2-piece set bonus: ...", as a rich text. */
export function bonusText({ type, count, DesId }: SetBonusRow): string {
  const set = CommonData.set_lg_func(tables.totemSuggestData[type]?.TotemNameId ?? 0);
  const format = `<color=#ffc13d>{0}</color> {1}${phrase('PetScene.jtsx')}${colon()}{2}`;
  return CommonData.replaceStr(format, set, count, CommonData.set_lg_func(DesId));
}

/** Between what a text is about and the text. */
export function colon(): string {
  return phrase([':', ':', ': ']);
}
