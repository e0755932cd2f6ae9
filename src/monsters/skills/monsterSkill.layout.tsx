import { TAB } from '../detail/tab-size';
import { monsterSkill as MonsterSkill } from './monsterSkill';

export function SkillsTab() {
  return (
    <node name="monsterSkill" active={false} {...TAB}>
      <MonsterSkill />
    </node>
  );
}
