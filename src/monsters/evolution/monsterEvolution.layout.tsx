import { TAB } from '../detail/tab-size';
import { monsterEvolution as MonsterEvolution } from './monsterEvolution';

export function EvolutionTab() {
  return (
    <node name="monsterEvolution" active={false} {...TAB}>
      <MonsterEvolution />
    </node>
  );
}
