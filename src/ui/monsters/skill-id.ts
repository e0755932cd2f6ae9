import { tables } from '../../core/tables/tables';

/**
 * Skill ids are the base id of the skill with one more digit, its level: 1000101 with level 3 is 10001013. A skill that
 * no table knows has no picture.
 */
export function readSkillId(skillId: number): { base: number; level: number; icon: string | undefined } {
  const base = Math.floor(skillId / 10);
  const icon = tables.monsterNewSkillData[base * 10] && `monsterKill/${base}`;
  return { base, level: skillId % 10, icon };
}
