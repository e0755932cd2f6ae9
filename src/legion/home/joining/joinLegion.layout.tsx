import { Layer } from '../../../core/scene';
import { joinLegion as JoinLegion } from './joinLegion';

export function JoinPanel() {
  return (
    <Layer name="joinLegion" active={false}>
      <JoinLegion />
    </Layer>
  );
}
