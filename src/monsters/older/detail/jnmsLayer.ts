import { skillId } from '../../../core/tables/ids';
import { monsterSkillInfo } from '../../../ui/monsters/monsterSkillInfo';

const LAST_LEVEL = 5;

/** Tells what a skill does at each of its levels. */
export class jnmsLayer extends monsterSkillInfo {
  /** Without a level the last one is meant. */
  override initData(base: number, level = LAST_LEVEL): void {
    super.initData(skillId(base, level));
  }
}
