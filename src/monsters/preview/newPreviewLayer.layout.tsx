import type { NodeAttributes } from '#engine';
import { Popup } from '../../ui/look';
import { newPreviewLayer as NewPreviewLayer } from './newPreviewLayer';

/** A part of the roster's scene; other scenes open it as a panel. */
export function MonsterPreview(place: NodeAttributes) {
  return (
    <Popup name="newPreviewLayer" {...place}>
      <NewPreviewLayer />
    </Popup>
  );
}
