import { Layer } from '../../../core/scene';
import { btUIScene as BtUIScene } from './btUIScene';

export function GroundButtons() {
  return (
    <Layer name="btUI_scene">
      <BtUIScene />
    </Layer>
  );
}
