import { skillId } from './ids';
import type { SkillRow } from './rows';
import { tables } from './tables';

interface SkillAtLevel {
  base: number;
  level: number;
  /** The row that holds for all levels. */
  skill: SkillRow | undefined;
  /** A skill that no table knows has none. */
  icon: string | undefined;
}

/** What a skill id tells. */
export function readSkillId(id: number): SkillAtLevel {
  const base = Math.floor(id / 10);
  const skill = tables.monsterNewSkillData[skillId(base, 0)];
  return { base, level: id % 10, skill, icon: skill && `monsterKill/${base}` };
}
