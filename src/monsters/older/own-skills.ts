import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { readSkillId } from '../../core/tables/read-skill';

/** Ids up to this one stand for an empty place. */
const NO_SKILL = 10;

export function ownSkills({ Skill1Id, Skill2Id, Skill3Id }: PetRecord): number[] {
  return [Skill1Id, Skill2Id, Skill3Id];
}

export function isSkill(id: number): boolean {
  return id > NO_SKILL;
}

export function canRise(id: number): boolean {
  const { base, level } = readSkillId(id);
  return isSkill(id) && level < CommonData.getSkillMaxLevel(base);
}
