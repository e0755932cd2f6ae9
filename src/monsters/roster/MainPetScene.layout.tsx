import { Scroll } from '../../ui/look';
import { MainPetScene as MainPetSceneGrid } from './MainPetScene';

export function Roster() {
  return (
    <node name="MainPetScene" width={960} height={640}>
      <MainPetSceneGrid />
      <Scroll x={66} y={-4} width={810} height={490} />
    </node>
  );
}
