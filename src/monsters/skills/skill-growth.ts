import type { SkillRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';

/** A skill of a monster, and how far it has come on its level. */
export interface Skill {
  /** The base id with the digit of the level behind it. */
  id: number;
  experience: number;
}

export function rowOf({ id }: Pick<Skill, 'id'>): SkillRow | undefined {
  return tables.monsterNewSkillData[id];
}

export function canRise({ id }: Pick<Skill, 'id'>): boolean {
  const row = rowOf({ id });
  return Boolean(row?.NeedExp) && row?.IsLevUp !== 0 && rowOf({ id: id + 1 }) !== undefined;
}

/** The experience that a skill can still take, up to its last level. */
export function roomOf(skill: Skill): number {
  let room = -skill.experience;
  for (let { id } = skill; canRise({ id }); id += 1) room += rowOf({ id })?.NeedExp ?? 0;
  return Math.max(0, room);
}

/** What a skill becomes with more experience. */
export function learn({ id, experience }: Skill, gained: number): Skill {
  const skill = { id, experience: experience + gained };
  while (canRise(skill)) {
    const need = rowOf(skill)?.NeedExp ?? 0;
    if (skill.experience < need) break;
    skill.experience -= need;
    skill.id += 1;
  }
  return skill;
}
