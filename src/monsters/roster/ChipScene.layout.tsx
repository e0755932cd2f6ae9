import { Scroll } from '../../ui/look';
import { ChipScene as ChipSceneGrid } from './ChipScene';

export function Fragments() {
  return (
    <node name="ChipScene" active={false} width={960} height={640}>
      <ChipSceneGrid />
      <Scroll x={66} y={-4} width={810} height={490} />
    </node>
  );
}
