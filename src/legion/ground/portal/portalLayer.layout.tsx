import { Popup } from '../../../ui/look';
import { portalLayer as PortalLayer } from './portalLayer';

export function PortalBox() {
  return (
    <Popup name="portalLayer">
      <PortalLayer />
    </Popup>
  );
}
