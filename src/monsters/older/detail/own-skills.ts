import type { PetRecord } from '../../../core/records';

/** Ids up to this one stand for an empty place. */
const NO_SKILL = 10;

export function ownSkills({ Skill1Id, Skill2Id, Skill3Id }: PetRecord): number[] {
  return [Skill1Id, Skill2Id, Skill3Id];
}

export function isSkill(id: number): boolean {
  return id > NO_SKILL;
}
