/** Skill ids are the base id of the skill with one more digit, its level: 1000101 with level 3 is 10001013. */
export function readSkillId(skillId: number): { base: number; level: number } {
  return { base: Math.floor(skillId / 10), level: skillId % 10 };
}
