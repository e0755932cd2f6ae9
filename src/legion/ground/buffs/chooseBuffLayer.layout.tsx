import { Popup } from '../../../ui/look';
import { chooseBuffLayer as ChooseBuffLayer } from './chooseBuffLayer';

export function BuffChoice() {
  return (
    <Popup name="chooseBuffLayer">
      <ChooseBuffLayer />
    </Popup>
  );
}
