import { Popup } from '../../../ui/look';
import { techScene as TechScene } from './techScene';

export function TechPanel() {
  return (
    <Popup name="techScene">
      <TechScene />
    </Popup>
  );
}
