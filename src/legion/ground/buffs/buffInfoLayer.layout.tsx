import { Popup } from '../../../ui/look';
import { buffInfoLayer as BuffInfoLayer } from './buffInfoLayer';

export function BuffList() {
  return (
    <Popup name="buffInfoLayer">
      <BuffInfoLayer />
    </Popup>
  );
}
