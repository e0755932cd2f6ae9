import { Popup } from '../../../ui/look';
import { infoLayer as InfoLayer } from './infoLayer';

export function MineBubble() {
  return (
    <Popup name="infoLayer">
      <InfoLayer />
    </Popup>
  );
}
