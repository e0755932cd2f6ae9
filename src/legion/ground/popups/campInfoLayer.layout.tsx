import { Popup } from '../../../ui/look';
import { campInfoLayer as CampInfoLayer } from './campInfoLayer';

export function CampBox() {
  return (
    <Popup name="campInfoLayer">
      <CampInfoLayer />
    </Popup>
  );
}
