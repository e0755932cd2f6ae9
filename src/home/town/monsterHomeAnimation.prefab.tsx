import { at, DragonBones } from '#engine';
import { monsterHomeAnimation as StrollingMonster } from './monsterHomeAnimation';

export default (
  <node name="monster" width={110} height={120} anchorY={0} scale={0.6}>
    <StrollingMonster figure={at('dragonBones', DragonBones)} />
    <node name="dragonBones">
      <DragonBones />
    </node>
  </node>
);
