import { EvolutionTab } from '../evolution/monsterEvolution.layout';
import { SkillsTab } from '../skills/monsterSkill.layout';
import { StarsTab } from '../stars/monsterStar.layout';
import { TotemsTab } from '../totems/newMonsterTotem.layout';
import { newMonsterInfoLayer as NewMonsterInfoLayer } from './newMonsterInfoLayer';

/** Names and order of its nodes are known to the tutorial. */
export function MonsterDetail() {
  return (
    <node name="newMonsterInfoLayer" active={false} width={960} height={640}>
      <NewMonsterInfoLayer />
      <node name="BG" width={960} height={640}>
        <node name="monstetImg" />
        <node name="WK_X">
          <node name="New ToggleContainer" />
        </node>
        <node name="rigth" x={256} y={-62}>
          <TotemsTab />
          <SkillsTab />
          <StarsTab />
          <EvolutionTab />
        </node>
        <node name="OVER" />
      </node>
    </node>
  );
}
