import { TAB } from '../detail/tab-size';
import { monsterStar as MonsterStar } from './monsterStar';

export function StarsTab() {
  return (
    <node name="monsterStar" active={false} {...TAB}>
      <MonsterStar />
    </node>
  );
}
