import { Layer } from '../../../core/scene';
import { mainLegion as MainLegion } from './mainLegion';

export function MainPanel() {
  return (
    <Layer name="mainLegion" active={false}>
      <MainLegion />
    </Layer>
  );
}
