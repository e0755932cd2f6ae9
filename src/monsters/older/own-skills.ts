import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { readSkillId } from '../../core/tables/read-skill';

/** Ids up to this one stand for an empty place. */
const NO_SKILL = 10;

/** The slime that stands for a monster of any kind. */
const JOKER = 30002;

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

/** Whether the skills of a monster can rise by another one: by its own kind, or the slime that stands for any. */
export function canLearnFrom(pet: PetRecord, other: PetRecord): boolean {
  return other.MonsterId === pet.MonsterId || other.MonsterId === JOKER;
}
