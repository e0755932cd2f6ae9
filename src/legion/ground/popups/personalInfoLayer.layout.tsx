import { Popup } from '../../../ui/look';
import { personalInfoLayer as PersonalInfoLayer } from './personalInfoLayer';

export function PlayerBox() {
  return (
    <Popup name="personalInfoLayer">
      <PersonalInfoLayer />
    </Popup>
  );
}
