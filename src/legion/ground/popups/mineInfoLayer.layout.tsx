import { Popup } from '../../../ui/look';
import { mineInfoLayer as MineInfoLayer } from './mineInfoLayer';

export function MineBox() {
  return (
    <Popup name="mineInfoLayer">
      <MineInfoLayer />
    </Popup>
  );
}
