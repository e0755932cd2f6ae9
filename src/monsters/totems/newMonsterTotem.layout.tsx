import { TAB } from '../detail/tab-size';
import { newMonsterTotem as NewMonsterTotem } from './newMonsterTotem';

export function TotemsTab() {
  return (
    <node name="monsterTotem" active={false} {...TAB}>
      <NewMonsterTotem />
      <node name="tutengdiwen" />
    </node>
  );
}
